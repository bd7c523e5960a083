using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Progression.MysteryBox;

/// <summary>Shows what was in a mystery box. The player has it already.</summary>
[ViewAsset(Asset)]
public sealed class MysteryBoxPopupView : SimplePopup
{
    public const string Asset = "MysteryBoxRewardPopup";

    protected override void Build()
    {
        Figure("chest");
        Add(At(0.3f, Title(Localization.KeyMysteryBoxTitle)));
        if (LinkedEntity is { hasMysteryBoxPopup: true, mysteryBoxPopup: var found })
            Add(At(0.5f, Tile(found.Sprite ?? "gift", found.SkinId ?? $"+{found.CoinAmount}")));
        Add(At(0.8f, MainAnswer(Localization.KeyDailyRewardClaim)));
    }
}
