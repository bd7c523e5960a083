using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Blocks;

/// <summary>
/// Values of the main game, and those of challenges, the endless ranking, the skin track and the tools that stand in no
/// record of their own.
/// </summary>
[Config("Tormel")]
public interface ITormelConfig
{
    /// <summary>Model of blocks that hold coins.</summary>
    string DefaultCoinBlockModel { get; }

    /// <summary>Coins in such a block, at least.</summary>
    int CoinBlockMinValue { get; }

    /// <summary>Coins in such a block stay below this.</summary>
    int CoinBlockMaxValue { get; }

    /// <summary>
    /// Shows the tapping hand once more on the level that brings linked blocks. They work without it.
    /// </summary>
    bool LinkedBlocksEnabled { get; }

    /// <summary>Model of the bar between linked blocks.</summary>
    string BlockLinkPrefab { get; }

    /// <summary>Blocks can't be tapped while the game teaches how to turn the pile.</summary>
    [Remote]
    bool LockGameplayForRotateTutorial { get; }

    /// <summary>How fast a drag turns the pile: across and up. 10 is a sixth of a degree a pixel.</summary>
    Vector2 CameraRotationSpeed { get; }

    /// <summary>Levels with more blocks than this get the wide margin.</summary>
    int SmallLevelSizeThreshold { get; }

    /// <summary>Free space around a small pile, in cells.</summary>
    [Remote]
    float SmallLevelCameraBoundsMargin { get; }

    /// <summary>Free space around a big pile, in cells.</summary>
    [Remote]
    float BigLevelCameraBoundsMargin { get; }

    /// <summary>The camera never comes closer than to a pile of this size, in cells.</summary>
    float CameraMinBounds { get; }

    /// <summary>Where the camera stands at the start of a level, in degrees.</summary>
    Vector2 CameraDefaultRotation { get; }

    /// <summary>Behind the pile when no skin says otherwise.</summary>
    Color DefaultBackgroundColor { get; }

    /// <summary>The level that teaches zooming, counted from 1. Before it nobody can zoom.</summary>
    [Remote]
    int CameraZoomTutorialLevel { get; }

    /// <summary>The pile can be moved aside.</summary>
    [Remote]
    bool CameraPanEnabled { get; }

    /// <summary>Taps allowed in each challenge with a move limit.</summary>
    int[] ChallengeLevelMoves { get; }

    /// <summary>Seconds allowed in each timed challenge; as many as there are move limits.</summary>
    int[] ChallengeLevelTimes { get; }

    /// <summary>Challenges to complete before timed ones open.</summary>
    int TimedChallengeUnlockLevel { get; }

    /// <summary>So many challenges at the start are shorter than their level.</summary>
    int ShortChallengesCount { get; }

    /// <summary>Percent of the blocks that the first of them lacks; the others lack less and less.</summary>
    int ShortChallengeRemovedBlocksPercentage { get; }

    /// <summary>Seconds since the last advert after which a challenge pauses for one; 0 = never.</summary>
    float NormalChallengeInterstitialBreakTimer { get; }

    /// <summary>The button for more moves comes in when so few are left; 0 = never.</summary>
    int BonusButtonAtRemainingMoves { get; }

    /// <summary>Moves that this button adds.</summary>
    int BonusButtonMoves { get; }

    /// <summary>Moves that go on with a lost challenge; 0 = not offered.</summary>
    int BonusFailScreenMoves { get; }

    /// <summary>Seconds that go on with a lost timed challenge; 0 = not offered.</summary>
    int BonusFailScreenTimeSeconds { get; }

    /// <summary>A lost memory challenge can go on too.</summary>
    bool BonusFailScreenMemoryRevive { get; }

    /// <summary>The lower button of a lost challenge tries again instead of leaving.</summary>
    bool BottomRetryOnChallengeFail { get; }

    /// <summary>So often a challenge can be helped on.</summary>
    int MaxBonusUsagePerChallenge { get; }

    /// <summary>Challenges to complete before memory ones open.</summary>
    int MemoryChallengesUnlockLevel { get; }

    /// <summary>Memory challenges are played on the piles of the timed ones.</summary>
    bool MemoryReuseTimedChallenges { get; }

    /// <summary>The memory challenge from which they are.</summary>
    int MemoryReusedLevelOffset { get; }

    /// <summary>Colours to remember, taken in turn.</summary>
    Color[] MemoryColors { get; }

    /// <summary>Behind the pile of a memory challenge.</summary>
    Color MemoryBackgroundColor { get; }

    /// <summary>Blocks to remember in each memory challenge; the list is as long as there are challenges.</summary>
    int[] MemoryLevelBlockCounts { get; }

    /// <summary>Uses the second set of prices and league targets.</summary>
    [Remote]
    bool EconomyRebalancingEnabled { get; }

    /// <summary>Points between neighbours on the endless ranking, at least.</summary>
    int LeaderboardMinScoreDelta { get; }

    /// <summary>Points between them, at most.</summary>
    int LeaderboardMaxScoreDelta { get; }

    /// <summary>Score that starts on the best starting rank.</summary>
    int LeaderboardMaxStartingScore { get; }

    /// <summary>Rank that a score of 0 starts on.</summary>
    int LeaderboardMinStartingRank { get; }

    /// <summary>The best rank to start on.</summary>
    int LeaderboardMaxStartingRank { get; }

    /// <summary>
    /// So many rivals are overtaken one by one, those on screen included; the rest goes in one leap.
    /// </summary>
    int LeaderboardRankSkipThreshold { get; }

    /// <summary>Rivals passed in a leap, at least.</summary>
    int LeaderboardMinRankSkip { get; }

    /// <summary>Rivals passed in a leap, at most.</summary>
    int LeaderboardMaxRankSkip { get; }

    /// <summary>Ranks lost while away, at least.</summary>
    int LeaderboardRankDecreaseMin { get; }

    /// <summary>Ranks lost while away, at most.</summary>
    int LeaderboardRankDecreaseMax { get; }

    /// <summary>
    /// The rows of levels that the main track can follow; the first one helps out for an unknown number.
    /// </summary>
    PrefixedLevelSet[] LevelSets { get; }

    /// <summary>The row in use, counted from 0.</summary>
    [Remote]
    int ActiveLevelSet { get; set; }

    /// <summary>Impatient players can hurry the end of a level.</summary>
    [Remote]
    bool LevelCompleteSpeedUpEnabled { get; }

    /// <summary>It hurries after a tap only, not by itself.</summary>
    [Remote]
    bool ClickRequiredToIncreaseTheSpeed { get; }

    /// <summary>So much faster it runs then.</summary>
    float LevelCompleteSpeedUpMultiplier { get; }

    /// <summary>The main track is divided into easy, medium and hard levels.</summary>
    [Remote]
    bool LevelCategoriesEnabled { get; }

    /// <summary>The levels at which medium and hard begin, counted from 0. Hard ends with the track.</summary>
    List<int> LevelCategories { get; }

    /// <summary>Other borders as text, such as 20;120; empty leaves those above.</summary>
    [Remote]
    string RemoteLevelCategories { get; }

    /// <summary>Levels in a group on the levels screen.</summary>
    int LevelCategoriesDivisionSize { get; }

    /// <summary>Main levels allow so many taps only.</summary>
    [Remote]
    bool MainMovesEnabled { get; }

    /// <summary>Completed levels after which the limit begins; the Levels slot opens with it.</summary>
    [Remote]
    int MainMovesStartLevel { get; }

    /// <summary>Taps allowed on an easy level, in percent of its blocks.</summary>
    float MainMovesPercentEasy { get; }

    /// <summary>Taps allowed on a medium level, in percent of its blocks.</summary>
    float MainMovesPercentMedium { get; }

    /// <summary>Taps allowed on a hard level, in percent of its blocks.</summary>
    float MainMovesPercentHard { get; }

    /// <summary>Taps that a break adds when none is left.</summary>
    [Remote]
    int MainMovesRvMoveAmount { get; }

    /// <summary>
    /// How a used-up power-up is got: 1 for coins, 2 with a break, 3 for coins or, without enough of them, with
    /// a break.
    /// </summary>
    [Remote]
    int PowerupsPurchaseBehaviour { get; }

    /// <summary>All power-ups recharge together after any of them was used.</summary>
    [Remote]
    bool PowerupsUseGeneralCooldown { get; }

    /// <summary>Seconds that this takes.</summary>
    [Remote]
    int PowerupsGeneralCooldown { get; }

    /// <summary>After its last element the skin track goes on from the current one (0) or starts again (1).</summary>
    int SkinsProgressionTrackMode { get; }

    /// <summary>What the skin track gives, one after the other.</summary>
    ProgressionTrackElementData[] SkinProgressionTrackSet { get; }

    /// <summary>Takes the place of a skin once no more can be won that way.</summary>
    ProgressionTrackElementData SkinProgressionSkinReplacement { get; }

    /// <summary>Levels on which a hand shows what to tap, counted from 0.</summary>
    int[] TutorialLevels { get; }

    /// <summary>The level that teaches turning the pile, counted from 0. Before it nobody can turn it.</summary>
    int CameraTutorialLevel { get; }

    /// <summary>Pixels to drag until that lesson is learnt.</summary>
    float CameraTutorialMinDistance { get; }

    /// <summary>A tap beside the pile hides the interface, the next one brings it back.</summary>
    [Remote]
    bool HideGameMenuOnEmptyClickFeature { get; }

    /// <summary>The game is shown with the dock at its foot.</summary>
    [Remote]
    bool BottomMenuBarActive { get; }
}
