/*
 * Shows the wonder of the loaded board with the reward of its quest, and pays that reward when the
 * main button is pressed, not on opening. Build keeps the quest in a field and AskForNeighbours
 * reads the amount from it, so coins shown and coins paid agree. UncoverBeaconSystem opens this
 * popup once its applause is over.
 */
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Worlds;

/// <summary>The last cloud has lifted. Coins for the find, and the wonder begins to ask for neighbours.</summary>
[ViewAsset("BoardWonderDiscoveredPopup")]
public sealed class BoardWonderDiscoveredPopup : SimplePopup
{
    QuestData quest = null!;

    protected override Sound OpeningSound => Sound.BuilderBoardComplete;

    protected override void Build()
    {
        // Both lookups are unchecked: the board needs a quest, and its target an entry in the
        // configs.
        quest = Contexts.brisquell.loadedBoard.Value.Quest!;
        var wonder = Contexts.brisquell.configMap.BoardObjectConfigs[quest.TargetId];
        Celebrate();
        Figure(wonder.Picture, 760);
        Add(
            Kit.Title(Localization.Current.BuilderWonderFound(Localization.Current[wonder.Name])),
            Kit.Copy(Localization.KeyBuilderWonderText),
            Kit.Reward(Kit.Coins((long)quest.Reward.AsBigInt(), isGain: true)),
            At(0.3f, MainAnswer(Localization.KeyBuilderWonderShow, AskForNeighbours))
        );
    }

    void AskForNeighbours()
    {
        var reward = quest.Reward.AsBigInt();
        Contexts.brisquell.ReceiveCurrency(
            BrisquellCurrencyType.SoftCurrency,
            "wonder_discovery",
            "",
            reward
        );
        Contexts.brisquell.AnimateSoftCurrency(reward, new(Card.ScreenRect.Center, 0));
        Contexts.brisquell.CreateEntity().isRequestBaeconOrder = true;
    }
}
