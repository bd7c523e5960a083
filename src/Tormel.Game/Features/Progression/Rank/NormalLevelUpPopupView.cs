/*
 * Celebrates a rank and hands over the prizes owed for it. UpdateRankSystem first has
 * PrepareLevelUpReward record them under a place and a rank, then opens this popup. Build notes
 * the rank, lays out the chest and an empty row, and schedules HandOver, which takes the prizes
 * and fills the row. The button leads to Leave, which asks for an ad and signals the closing.
 */
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Skins.Collection;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.Rank;

/// <summary>
/// A new rank and what it brings. The prizes change hands soon after the popup has opened, so closing the game on it loses
/// nothing.
/// </summary>
[ViewAsset("NormalLevelUpPopup")]
public sealed class NormalLevelUpPopupView : SimplePopup
{
    const float OpenTime = 0.5f;

    TreasureChest chest = null!;
    Row prizes = null!;
    int rank;

    protected override Sound OpeningSound => Sound.RankUp;

    protected override void Build()
    {
        LinkedEntity.isNormalLevelUpPopup = true;
        // Another rank may follow before this popup is seen.
        rank = Contexts.game.userLevelBar.Value;
        chest = new TreasureChest();
        prizes = new Row { Spacing = 24, Height = 248 };
        Celebrate();
        ShowCoins();
        Figure(chest);
        Add(
            Heading(
                At(
                    TitleTime,
                    Celebration(LevelEndTitles.Random(Localization.KeyLevelCompleteTitle))
                ),
                At(SublineTime, Subtitle(Localization.Current.RankUpSubtitle($"{rank}")))
            ),
            Pop(OpenTime, prizes),
            At(0.6f, MainAnswer(Localization.KeyDailyRewardClaim, Leave))
        );
        At(OpenTime, HandOver);
    }

    /// <summary>
    /// The popup can go before OpenTime has passed, so the prizes are asked for here as well.
    /// </summary>
    public override void OnDestroyed(GameEntity entity)
    {
        HandOver();
        base.OnDestroyed(entity);
    }

    void HandOver()
    {
        // Place and rank must match those under which the prizes were owed, hence the rank kept by
        // Build.
        var won = Grants.Take(NormalLevelUpBarService.Place, rank);
        // HandOver can run twice; a call that finds nothing owed opens no chest and tracks
        // nothing.
        if (won.Count == 0)
            return;
        chest.Open();
        Tracking.Instance.OpenMysteryBox(NormalLevelUpBarService.Place);
        foreach (var prize in won)
            if (MysteryBoxService.HandOver(prize, chest.ScreenRect.Center) is { } treasure)
                prizes.Put(Tile(treasure.Picture, NameOf(treasure)));
        // This tile only tells of the moves; UpdateRankSystem has them added on the main track
        // when the rank is reached.
        if (MovesOnRankUpService.Enabled)
            prizes.Put(Tile("moves", $"+{Configs.MovesOnRankUp.NumberOfMovesAwardedOnRankUp}"));
    }

    /// <summary>"+25", or "New: Wood".</summary>
    static string NameOf(Treasure treasure) =>
        treasure.SkinId == null ? treasure.Name : SkinNews.Of(treasure.Name);

    void Leave()
    {
        AdService.Instance.ShowInterstitial(Where());
        // A short-lived signal: the component's Cleanup attribute has the entity destroyed.
        Contexts.game.CreateEntity().isNormalLevelUpPopupClosed = true;
    }

    AdCallParameters Where()
    {
        // Without an active mode that has a config, the ad is reported for the level itself.
        if (Contexts.gameMode is not { hasActiveMode: true, hasGameModeConfig: true } mode)
            return new("level", NormalLevelUpBarService.Place);
        var played = mode.gameModeConfig.Value;
        return new(played.ModeTrackingID, played.ModeTrackingLocationID);
    }
}
