using Tormel.Game.Levels.Ending;
using Tormel.Game.Progression.MysteryBox;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Progression.Rank;

/// <summary>
/// A new rank and what it brings. The prizes change hands soon after the popup has opened, so closing the game on it loses
/// nothing.
/// </summary>
[ViewAsset(Asset)]
public sealed class NormalLevelUpPopupView : SimplePopup
{
    public const string Asset = "NormalLevelUpPopup";

    const float OpenBoxTime = 0.5f;
    const float ShowPrizesTime = 1.2f;

    readonly Row prizes = new() { Spacing = 24, Height = 248 };

    protected override void Build()
    {
        LinkedEntity.isNormalLevelUpPopup = true;
        Celebrate();
        ShowCoins();
        Figure("chest");
        Add(
            Heading(
                At(0.4f, Celebration(Localization.KeyRankUpTitle)),
                At(0.5f, Subtitle(Localization.Current.RankUpSubtitle($"{Rank}")))
            ),
            At(ShowPrizesTime, prizes),
            At(0.6f, MainAnswer(Localization.KeyDailyRewardClaim, Leave))
        );
        Scope.After(OpenBoxTime, OpenBox, unscaled: true);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        OpenBox();
        base.OnDestroyed(entity);
    }

    int Rank => Contexts.game.hasUserLevelBar ? Contexts.game.userLevelBar.Value : 0;

    void OpenBox()
    {
        foreach (var prize in Grants.Take(NormalLevelUpBarService.Place))
        {
            var treasure = MysteryBoxService.HandOver(prize, Root.ScreenRect.Center);
            prizes.Put(Tile(treasure.Picture, treasure.Name));
        }
    }

    void Leave()
    {
        AdService.Instance.ShowInterstitial(
            new AdCallParameters("level", NormalLevelUpBarService.Place)
        );
        Contexts.game.CreateEntity().isNormalLevelUpPopupClosed = true;
    }
}
