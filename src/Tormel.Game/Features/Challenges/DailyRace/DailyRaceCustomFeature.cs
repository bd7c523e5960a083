/*
 * Ties the daily race to the course of the game. Begin restores the racers, brings the status up
 * to date and registers the offer, the result, the button on the main screen and the bar. After
 * that, new ranks, completed levels and level starts are passed on to DailyRaceService, which
 * holds the rules, and each change of a milestone is saved. Once a rank popup has closed, either
 * the result is asked for or the bar opens for a moment.
 */
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Openers;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>A race of one day against players made of code. Ranks are its milestones.</summary>
sealed class DailyRaceCustomFeature : Feature
{
    /// <summary>After a new rank the bar shows for a moment what it has changed.</summary>
    const float PeekDelay = 0.5f;
    const float PeekTime = 2;

    readonly GameContext game;
    /// <summary>
    /// The last rank seen; null until the first one arrives.
    /// </summary>
    int? rank;

    /// <summary>
    /// Kept so that ShowStandings can ask for the result without waiting for the opener's turn.
    /// </summary>
    Opener? result;

    public DailyRaceCustomFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(new AtStart(Begin));
        Add(game.On(GameMatcher.UserLevelBar.Added(), CountRank));
        Add(game.On(GameMatcher.LevelComplete.Added(), CountLevel));
        Add(game.On(GameMatcher.StartLevel.Added(), FollowLevel));
        Add(game.On(GameMatcher.NormalLevelUpPopupClosed.Added(), ShowStandings));
        Add(game.On(GameMatcher.DailyRaceMilestone.Added(), Save));
        Add(new RemindOfRaceSystem(contexts));
    }

    void Begin()
    {
        // The racers must exist before the status update, which moves and ranks them. KeepDay
        // comes before it too, since the update may set a collected race back to None if today's
        // race isn't counted yet.
        DailyRaceService.CreateRacers();
        DailyRaceService.KeepDay();
        DailyRaceService.UpdateDailyRaceStatus();
        result = LevelOpeners.Add(
            21,
            static () => DailyRaceService.Status == DailyRaceStatus.RewardReady,
            DailyRaceService.ShowEndPopup
        );
        // After a refusal the offer stays away for as long as the cooldown component exists,
        // whatever its value.
        LevelOpeners.Add(
            50,
            () => DailyRaceService.CanStart && !game.hasDailyRaceCoolDownMilestone,
            DailyRaceService.ShowStartPopup
        );
        MainScreen.Add(
            Place.DailyRace,
            new("crown", Localization.KeyDailyRaceShort, Open)
            {
                OpensAt = static () => Configs.DailyRace.DailyRaceUnlockLevel,
                MayOpen = static () => DailyRaceService.IsUnlocked,
                HasNews = static () => DailyRaceService.Status == DailyRaceStatus.RewardReady,
                Note = static () =>
                    DailyRaceService.IsOn
                        ? PlaceText.Of(DailyRaceService.Player.dailyRaceRank.Value + 1)
                        : "",
            }
        );
        game.Show<DailyRaceBarView>();
    }

    void Open()
    {
        // The time may have run out since the last update, and then the result must open, not the
        // standings.
        DailyRaceService.UpdateDailyRaceStatus();
        if (DailyRaceService.Status == DailyRaceStatus.RewardReady)
            DailyRaceService.ShowEndPopup();
        else if (!DailyRaceService.OfferToday())
            game.Open<DailyRaceDetailPopupView>();
    }

    /// <summary>The first rank that it hears of is the one with which the game began.</summary>
    void CountRank(List<GameEntity> ranks)
    {
        // A comparison with null is false, so the first rank is only noted. If 12 was noted and 14
        // comes, the player advances by 2.
        var now = game.userLevelBar.Value;
        if (now > rank)
            DailyRaceService.Advance(now - rank.Value);
        rank = now;
    }

    static void CountLevel(List<GameEntity> levels)
    {
        if (Configs.DailyRace.UseLevelsAsMilestone && LevelService.IsMainTrack)
            DailyRaceService.Advance();
        else
            DailyRaceService.UpdateDailyRaceStatus();
    }

    void FollowLevel(List<GameEntity> starts)
    {
        // Counted before the update, which compares this interval with the configured one and may
        // free the next race at this very start.
        if (DailyRaceService.Status == DailyRaceStatus.RewardCollected)
            game.ReplaceDailyRaceInterval(game.dailyRaceInterval.Value + 1);
        DailyRaceService.UpdateDailyRaceStatus();
        if (!game.hasDailyRaceCoolDownMilestone || !LevelService.IsMainTrack)
            return;
        // From 2 it goes to 1 and 0, and the third start on the main track removes it. A value
        // below 0 matches neither case and stays.
        if (game.dailyRaceCoolDownMilestone.Value > 0)
            game.ReplaceDailyRaceCoolDownMilestone(game.dailyRaceCoolDownMilestone.Value - 1);
        else if (game.dailyRaceCoolDownMilestone.Value == 0)
            game.RemoveDailyRaceCoolDownMilestone();
    }

    /// <summary>Whoever has reached the goal with this rank sees the result at once, all others how the race stands.</summary>
    void ShowStandings(List<GameEntity> closed)
    {
        if (DailyRaceService.Status == DailyRaceStatus.RewardReady)
            result?.Ask();
        else if (DailyRaceService.IsOn)
            ShowStandings().FireAndForget();
    }

    async Task ShowStandings()
    {
        // Bound to the level in play. If it ends during the first two waits, the bar is neither
        // opened nor closed.
        var level = LevelService.Scope;
        await level.Delay(PeekDelay, unscaled: true);
        await level.Until(static () => !ModalService.Instance.HasAnyModalUi);
        game.CreateEntity().isOpenDailyRaceExtendableUi = true;
        try
        {
            await level.Delay(PeekTime, unscaled: true);
        }
        finally
        {
            // The level may have ended meanwhile.
            game.CreateEntity().isCloseDailyRaceExtendableUi = true;
        }
    }

    static void Save(List<GameEntity> racers)
    {
        // Only milestones trigger this, yet new names and curves are saved as well, because the
        // start of a race sets every racer's milestone. CreateRacers reads all of it back by the
        // same number. The player has no curve and no saved name, hence the skip.
        foreach (var racer in racers)
        {
            var id = racer.dailyRacePlayerId.Value;
            DailyRaceSaves.Milestone[id] = racer.dailyRaceMilestone.Value;
            if (!racer.hasDailyRaceNpcIndex)
                continue;
            DailyRaceSaves.NpcIndex[id] = racer.dailyRaceNpcIndex.Value;
            DailyRaceSaves.PlayerName[id] = racer.dailyRacePlayerName.Value;
        }
    }
}
