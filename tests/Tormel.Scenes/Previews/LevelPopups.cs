/*
 * Sets up the popups and screens of the main track, each on a game that Open has filled as if the
 * player stood on level 24. Most previews open one popup directly; others change the state first,
 * as Win does for the end of a level, or press their way into a screen through the host's pointer.
 * Open clears the grants and owes new ones, so popups about rewards have something to give. Other
 * previews borrow SetGoals for their own stages.
 */
using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Base.Rating;
using Tormel.Game.Base.Tuning;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Blocks.Teaching;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.MainTrack.Hints;
using Tormel.Game.Features.Progression.DailyRewards;
using Tormel.Game.Features.Progression.GiftBar;
using Tormel.Game.Features.Progression.Goals;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Progression.Rank;
using Tormel.Game.Features.Skins.Progress;
using Tormel.Game.Main.Dock;
using Tormel.Game.Main.GameScreen;

namespace Tormel.Scenes.Previews;

/// <summary>Everything that the main track shows over and around its levels.</summary>
static class LevelPopups
{
    /// <summary>
    /// Both the number of completed levels and the index of the current one, as indexes start at 0:
    /// levels 0 to 22 are done and 23 is the 24th.
    /// </summary>
    const int Level = 23;
    const int Rank = 7;
    const int Coins = 21;

    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("levels/won", host => Win(host, progress: 40), 3.5),
            new("levels/won coins", host => Win(host, progress: 99), 3.5),
            new("levels/won a skin", host => Win(host, progress: 99, index: 2), 3.5),
            new("levels/won with goals", host => Win(host, progress: 99, hasGoals: true), 3.5),
            new(
                "levels/won and multiplied",
                host => Win(host, progress: 99, hasGoals: true, hasBar: true),
                5
            ),
            new("levels/won with all prizes", host => WinAll(host, progress: 40), 3.5),
            new("levels/won all prizes at once", host => WinAll(host, progress: 99), 5),
            new(
                "levels/won a skin among all prizes",
                host => WinAll(host, progress: 99, index: 2),
                3.5
            ),
            new("levels/gift on its way", OpenGiftBar, 3),
            new("levels/gift of the bar", static host => Open(host).Open<GiftBarPopup>(), 4),
            Popup("won without coins", "Tormel LevelCompletePopup", 3.5),
            Popup<NormalLevelUpPopupView>("rank up", 3.5),
            new("levels/mystery box", OpenMysteryBox),
            new("levels/new skin", WinSkin, 3.5),
            Popup<LevelFailWithMovesPopup>("out of moves", 5),
            Popup("lost", "Tormel LevelFailPopup", 3),
            Popup<ThankYouPopup>("thank you"),
            new("levels/daily rewards", OpenDailyRewards, 2),
            Popup<RestartPopup>("restart"),
            Popup("linked blocks", GameMechanicsTutorialPopup.LinkedBlocks),
            Popup<MovesOnMainTrackTutorial>("moves tutorial"),
            new("levels/around the pile", AroundThePile, 1.5),
            new("levels/choice", host => Open(host).CreateGamePopup("LevelCategoriesScreen"), 1.5),
            new("levels/group", OpenGroup, 1.5),
            new("levels/group done", OpenDoneGroup, 1.5),
            new("levels/all won", OpenChoiceAtTheEnd, 1.5),
        ];

    /// <summary>
    /// Opens a popup by its type; the overload below does so by asset name, for popups that are
    /// created from one.
    /// </summary>
    static Preview Popup<T>(string name, double seconds = 2)
        where T : ModalStageView, new() =>
        new($"levels/{name}", host => Open(host).Open<T>(), seconds);

    static Preview Popup(string name, string asset, double seconds = 2) =>
        new($"levels/{name}", host => Open(host).CreateGamePopup(asset), seconds);

    /// <summary>
    /// Asks the level service at each use, so it follows the level set that is current then.
    /// </summary>
    static int All => LevelService.GetCurrentLevelSet().LevelCount;

    /// <summary>A player on level 24.</summary>
    internal static GameContext Open(Host host)
    {
        // Made before the stage and from the same number on each run, so that random choices do
        // not change the pictures.
        RandomService.CreateRandomServices(4);
        WalletSaves.Coins.Value = 1240;
        var contexts = new UiStage(host).Contexts;
        var game = contexts.game;
        game.ReplaceCompletedLevels(Level);
        game.ReplaceCurrentLevel(Level);
        game.ReplaceLevelCategoriesHighestLevel(Level);
        game.ReplaceLevelEndCurrency(Coins);
        game.ReplaceUserLevelBar(Rank);
        game.ReplaceCurrentUserLevelBarProgress(0.6f);
        game.ReplaceChallengeRemainingMoves(34);
        // The choice of levels reads these records, so there is one for each level of the set, and
        // those below 23 are marked as completed.
        for (var level = 0; level < All; level++)
        {
            var record = contexts.gameState.CreateEntity();
            record.AddLevelMetadata(level);
            record.isCompleted = level < Level;
        }
        ChooseSkin(game);
        // Clears what is still owed, so that just the two grants below remain: 32 coins for
        // reaching rank 7 and 21 for the end of the level.
        Grants.TakeAll();
        Grants.Owe(new(NormalLevelUpBarService.Place, LevelUpRewardType.Coin, 32, Rank));
        Grants.Owe(new("level_end", LevelUpRewardType.Coin, Coins));
        return game;
    }

    /// <summary>Without blocks to put on there are no pictures of levels.</summary>
    static void ChooseSkin(GameContext game)
    {
        foreach (var data in Configs.TormelSkins.GetSkins())
        {
            var skin = game.CreateEntity();
            skin.AddSkinId(data.Id);
            skin.AddSkinType(data.Type);
            skin.AddSkinData(data);
            skin.AddSkinUnlockType(data.UnlockType);
            skin.AddSkinUnlockOrder(data.UnlockOrder);
            // The setting may be missing; the comparison with true then leaves the skin locked.
            skin.isSkinUnlocked = data.UnlockedByDefault == true;
        }
        var first = Configs.TormelSkins.DefaultBlockSkinId;
        // The selection is an entity of its own, beside those of the skins.
        game.CreateEntity().AddSkinSelected(SkinType.Blocks, first, "");
    }

    static void Win(
        Host host,
        int progress,
        int index = 0,
        bool hasGoals = false,
        bool hasBar = false
    )
    {
        // Plays the end of a level in the order of the game. The progress values describe the time
        // before the win, the two Advance calls take the step that the win brings, and the popup
        // opens last to show the difference.
        var game = Open(host);
        game.ReplaceSkinProgress(progress);
        game.ReplaceProgressionTrackTargetIndex(index);
        // Has to be in place before Begin, which would otherwise have a real level built.
        game.ReplaceLevelProvider(new NoLevels());
        LevelService.Begin(LevelService.MainTrack, Level, static _ => { });
        // Goals come after the level has begun and before the popup, which shows them on its card
        // if they are there.
        if (hasGoals)
            SetGoals(game);
        SkinTrack.Advance();
        game.ReplaceGiftProgress(45);
        GiftBarService.Advance();
        game.isInteractiveCoinMultiplierAvailable = hasBar;
        game.Open<SkinTrackPopup>();
    }

    /// <summary>Goals, the gift that fills up and the skin track on one card.</summary>
    static void WinAll(Host host, int progress, int index = 0)
    {
        // Switched on before the stage is made, so that the gift bar is already enabled when Win
        // advances it.
        SwitchGiftBarOn();
        // The multiplier bar comes only with a progress above 90 and the first target: 99 with
        // index 0 has it, while 40, or 99 with index 2, does not.
        Win(host, progress, index, hasGoals: true, hasBar: progress > 90 && index == 0);
    }

    static void OpenGiftBar(Host host)
    {
        SwitchGiftBarOn();
        var game = Open(host);
        // Sets where the gift stood before the level; Advance then adds this level's share, which
        // the popup shows as it fills.
        game.ReplaceGiftProgress(45);
        GiftBarService.Advance();
        game.Open<LevelCompleteGiftPopup>();
    }

    static void SwitchGiftBarOn()
    {
        // Adds the setting as a remote value and then has the catalog take it up; the first call
        // alone would not change what the game reads.
        RemoteConfig.GetInstance().Add("preview", """{"GiftBox_Enabled":"true"}""");
        ConfigCatalog.Instance.UpdateRemoteConfigs();
    }

    internal static void SetGoals(GameContext game)
    {
        game.isGoalsUnlocked = true;
        var kinds = new[] { GoalType.RemoveBlocks, GoalType.ChainTap, GoalType.LevelCompletes };
        // Makes one goal of each kind. Each starts from 0, its end depends on its place, and the
        // progress is set to 0.3, 0.6 and 0.9, so that the bars differ.
        for (var place = 0; place < kinds.Length; place++)
        {
            var goal = game.CreateEntity();
            goal.AddGoalIndex(place);
            var start = new GoalState(GoalKind.Of(kinds[place]), 0);
            GoalsService.Set(goal, start, start.Kind.End(start, place), start.Kind.Start());
            goal.AddGoalProgress(0.3f * (place + 1));
        }
    }

    static void OpenDailyRewards(Host host)
    {
        var game = Open(host);
        // Days 0 to 2 are marked as awarded, which leaves day 3 as the next one at a streak of 4.
        Contexts.sharedInstance.gameState.ReplaceDailyRewardStreak(4);
        for (var day = 0; day < DailyRewardsService.Rewards.Length; day++)
        {
            var reward = game.CreateEntity();
            reward.AddDailyRewardId(day);
            reward.isDailyRewardAwarded = day < 3;
        }
        game.Open<DailyRewardsPopup>();
    }

    static void OpenMysteryBox(Host host)
    {
        // Only the state is needed here; the service opens the popup itself, with the box in the
        // middle of a screen 1080 wide.
        Open(host);
        MysteryBoxService.OpenMysteryBox(
            LevelUpRewardType.Coin,
            "preview",
            new(540, 960),
            showsPopup: true,
            coins: 100
        );
    }

    static void WinSkin(Host host)
    {
        var game = Open(host);
        // Open already owes coins for this rank. They are taken away first, so that the popup
        // finds the skin as the only reward at this place.
        Grants.Take(NormalLevelUpBarService.Place, Rank);
        Grants.Owe(new(NormalLevelUpBarService.Place, LevelUpRewardType.Skin, 30, Rank));
        game.Open<NormalLevelUpPopupView>();
    }

    static void AroundThePile(Host host)
    {
        var game = Open(host);
        game.Show<TormelGameUiView>();
        game.Show<MenuBottomBarView>();
        game.Show<BottomUiView>();
        // The hint is there for a single step and then removed. Without the step between, the
        // views would never see it come and would have nothing to react to.
        game.ReplaceLevelHint(Level);
        host.Step();
        game.RemoveLevelHint();
    }

    static void OpenChoiceAtTheEnd(Host host)
    {
        var game = Open(host);
        // Goes through the service and not through the records alone, after Open has created them.
        for (var level = 0; level < All; level++)
            LevelService.SetLevelComplete(level);
        // Lies beyond the last level, as for a player who has gone on after finishing the set.
        game.ReplaceLevelCategoriesHighestLevel(All + 5);
        game.CreateGamePopup("LevelCategoriesScreen");
    }

    static void OpenGroup(Host host)
    {
        Open(host).CreateGamePopup("LevelCategoriesScreen");
        // Gives the screen time to build and come to rest, since the press goes to a point and not
        // to a named button. A change in the layout may need new coordinates.
        host.Run(1);
        Press(host, new(540, 1400));
    }

    static void OpenDoneGroup(Host host)
    {
        Open(host).CreateGamePopup("LevelCategoriesScreen");
        host.Run(1);
        // The first press changes what lies at the second point, so the order matters: the same
        // point opens a different group in OpenGroup, which leaves this press out.
        Press(host, new(200, 1685));
        Press(host, new(540, 1400));
    }

    static void Press(Host host, Vector2 at)
    {
        // Pressed and released at the same point, so it counts as a tap and not as a drag. The
        // time between lets the host notice the press, and the half second after it lets the
        // screen answer.
        host.Pointer.Press(at);
        host.Run(0.1);
        host.Pointer.Release(at);
        host.Run(0.5);
    }

    /// <summary>The end of a level without its beginning.</summary>
    sealed class NoLevels : ILevelProvider
    {
        public void Initialize() { }

        /// <summary>
        /// Creates no blocks, so Win can begin level 24 and go straight on to its end.
        /// </summary>
        public void CreateLevel(int level) { }

        public void CleanUp() { }

        public void OnLevelStart(int level) { }

        public void OnLevelCompleteRequested(int level) { }

        public void OnLevelComplete(int level) { }

        public void OnLevelFailed(int level) { }
    }
}
