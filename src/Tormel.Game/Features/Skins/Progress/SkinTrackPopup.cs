/*
 * Builds the end-of-level popup in two steps. AddRewards places the track with coins, gift, goals
 * or next rank and schedules their animations; AddWayOn then picks how the player leaves: a coin
 * multiplier, an offer for the reached skin or the inherited way. Pay hands out coins and tokens
 * and reads the level and track fields, so AddRewards has to run before it. Row is fetched from
 * SkinTrack at each use, while the view keeps the row it was built with.
 */
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.BattlePass.Tokens;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Progression.GiftBar;
using Tormel.Game.Features.Progression.Goals;
using Tormel.Game.Features.Progression.Rank;
using Tormel.Game.Features.Skins.Collection;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Skins.Progress;

/// <summary>
/// The end of a level of the main track: the way to the next prize fills up, and what is reached is handed over. Coins are
/// paid when the popup closes at the latest.
/// </summary>
[
    ViewAsset("Tormel LevelCompleteSkinProgressionTrackPopup"),
    ViewAsset("Tormel LevelCompleteSkinPopup")
]
public sealed class SkinTrackPopup : LevelCompletePopup
{
    const float CloseSpacing = 26;
    const float TrackTime = 0.5f;
    const float FillTime = 0.7f;
    /// <summary>
    /// 0.7 + 0.7 = 1.4 seconds: the fill starts at FillTime and runs for FillSeconds, so the prize
    /// is shown just as the ring comes to rest. Coins, skin offer and multiplier wait for the same
    /// moment.
    /// </summary>
    const float RevealTime = FillTime + SkinTrackView.FillSeconds;

    SkinTrackView track = null!;
    int level;

    static SkinTrackRow Row => SkinTrack.Row;

    static bool HasWonCoins =>
        Row is { IsReached: true, Target.Data.Type: ProgressionTrackElementType.Coins }
        || LevelTokens.BringCoins;

    /// <summary>
    /// Without won coins there is nothing to multiply. With them, owed tokens are enough, even when
    /// the interactive multiplier isn't available.
    /// </summary>
    bool CanMultiply =>
        HasWonCoins && (Contexts.game.isInteractiveCoinMultiplierAvailable || LevelTokens.Owed > 0);

    protected override float ContinueTime => 1.6f;

    /// <summary>All prizes at once need the whole height of the window.</summary>
    static bool IsCrowded => GoalsPanel.IsOpen && GiftBarRow.IsOpen;

    protected override float FigureSize => CanMultiply && GoalsPanel.IsOpen ? 480 : base.FigureSize;

    protected override void AddRewards()
    {
        level = LevelService.CurrentLevel;
        if (IsCrowded)
            Card.Spacing = CloseSpacing;
        track = new SkinTrackView(Row);
        Add(Pop(TrackTime, track));
        At(FillTime, track.FillUp);
        if (Row.IsReached)
            At(RevealTime, track.Reveal);
        if (HasWonCoins)
            AddWonCoins();
        if (GiftBarRow.IsOpen)
            AddGift();
        // The next rank gives way to goals, gift and multiplier; it appears when none of them
        // takes up the space.
        if (GoalsPanel.IsOpen)
            AddGoals();
        else if (NormalLevelUpBarService.IsUnlocked && !CanMultiply && !GiftBarRow.IsOpen)
            AddNextRank();
    }

    protected override void AddWayOn()
    {
        // The order decides: when tokens bring coins in the same win that reaches a skin, the
        // multiplier is shown and the skin isn't offered here. A skin that IsFree gets no offer
        // either and falls through to the inherited way on.
        if (CanMultiply)
            AddMultiplier(
                LevelEndCoins.Amount,
                new("coin_multiplier", $"{LevelService.MainTrack}_coin_multiplier", "level_end"),
                RevealTime,
                LevelTokens.Besides
            );
        else if (Row is { IsReached: true, Target: { Skin: { } skin, IsFree: false } })
            OfferSkin(skin);
        else
            base.AddWayOn();
    }

    protected override void Pay(int times)
    {
        if (CanMultiply)
            LevelEndCoins.PayFromBar(track.Middle, times);
        else
            LevelEndCoins.Pay(level, track.Middle, times);
        LevelTokens.Pay(times);
    }

    void AddWonCoins()
    {
        ShowCoins();
        // With a multiplier the payment is left to the bar that AddWayOn adds; paying here as well
        // would settle the coins before the player has a factor.
        if (CanMultiply)
            return;
        if (MoreCoinsButton.IsOffered)
            Add(At(RevealTime, new MoreCoinsButton(level)));
        else
            At(RevealTime, () => PayOnce(1));
    }

    void AddGift()
    {
        var gift = new GiftBarRow(Scope);
        Add(At(0.6f, gift));
        At(FillTime, gift.FillUp);
    }

    void AddNextRank()
    {
        var rank = new NextRankRow();
        Add(At(1.2f, rank));
        At(1.4f, rank.FillUp);
    }

    /// <summary>A short break and it is the player's; else it waits in the skin screen.</summary>
    void OfferSkin(SkinData skin)
    {
        var name = Localization.Current[skin.LocalizedName];
        var take = BreakButton(Localization.Current.SkinProgressGetSkinButton(name), button =>
            RewardOffer.Ask(button, new AdCallParameters("skin", "get_extra_skin"), () =>
            {
                SkinTrack.Take(skin);
                track.Say(SkinNews.Of(name));
                GoOnFrom(button);
            })
        );
        // Both answers appear together at the reveal, so the player doesn't decide before seeing
        // the prize.
        Add(
            At(RevealTime, take),
            At(
                RevealTime,
                WayBack = Button(
                        Localization.KeySkinProgressLoseButton,
                        () =>
                        {
                            track.Say(Localization.KeySkinProgressLostLabel);
                            GoOnFrom(take);
                        },
                        UiButtonStyle.Light
                    )
                    .Sized(720, 140)
            )
        );
    }

    /// <summary>The player has decided, and only the way on is left.</summary>
    void GoOnFrom(UiButton offer)
    {
        // The first answer switches the offer off, so a second one, such as an offer completed
        // after the skin was declined, stops here and adds no further continue button.
        if (!offer.IsAlive || !offer.Active)
            return;
        offer.Active = false;
        // The decline button has to be switched off before WayBack is overwritten below, as the
        // field holds the reference to it.
        WayBack!.Active = false;
        Add(WayBack = MainButton(Localization.KeyLevelCompleteContinue, Continue));
    }
}
