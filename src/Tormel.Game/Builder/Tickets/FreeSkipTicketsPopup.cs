using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Tickets;

/// <summary>The first tickets are a present, and explain what tickets are for.</summary>
[ViewAsset("FreeSkipTicketsPopup")]
public sealed class FreeSkipTicketsPopup : RewardPopup
{
    /// <summary>Written in the step in which the tickets are handed over.</summary>
    static readonly Saved<bool> seen = new("TicketPopupFirstTimeSeen", false);

    /// <summary>The player has reached their level, and hasn't got them yet.</summary>
    public static bool CanOpen(BrisquellContext builder) =>
        Configs.Brisquell.TicketFeatureEnabled
        && builder.playerLevel.Value >= Configs.Brisquell.FirstTimeOfferUnlockLevel
        && !seen.Value;

    static int Amount => Configs.Brisquell.InitialOfferTicketAmount;

    protected override void Build() =>
        Add(
            Pop(0.2f, Kit.Icon("ticket", 240)),
            Kit.Heading(
                Kit.Title(Localization.KeyBuilderTicketsTitle),
                Kit.Subtitle(Localization.KeyBuilderTicketsText)
            ),
            Kit.Reward(Kit.Row(Kit.Icon("ticket", 88), Kit.Number($"+{Amount}"))),
            Collect()
        );

    protected override void Pay(int times)
    {
        // Whoever leaves the builder in front of it is given them at the next visit.
        if (seen.Value || !Contexts.brisquell.IsPlayed)
            return;
        seen.Value = true;
        Contexts.brisquell.CreateEntity().AddRequestTicketRefill(Amount, 0);
    }
}
