/*
 * Shows the player's standing around the endless pile and keeps it up to date from the game's
 * components. Build places the controls, sets the rank bar at once and leaves both counters at 0;
 * half a second later SetUp lets them count up to the stored totals. From then on the listener
 * methods pass each new value on to its chip, while the rank bar follows its events from the
 * start.
 */
using Tormel.Game.Base.Ui.BackKey;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.League.EndlessRanking;
using Tormel.Game.Features.Modes.Endless.LayerClear;
using Tormel.Game.Features.Modes.Framework.Interface;
using Tormel.Game.Features.Progression.Rank;

namespace Tormel.Game.Features.Modes.Endless;

/// <summary>What stands around the endless pile: its level, what was cleared in all visits, and the clearing of a layer.</summary>
[ViewAsset("EndlessUi")]
sealed class ChallengeEndlessView
    : GameModeGameUiView,
        IAnyEndlessClearedLayersListener,
        IAnyEndlessClearedBlocksListener,
        IAnyEndlessLevelListener,
        IAnyEndlessLevelProgressListener
{
    const float CountDelay = 0.5f;
    const float CountTime = 0.4f;

    /// <summary>Below the pile it stands alone, so it stands in the middle.</summary>
    static readonly Spot clearSpot = Spots.PowerUp(0) with
    {
        Narrow = new(-74, 1490),
        NarrowSize = new(148, 156),
    };

    const float ReadingSeconds = 7;

    static readonly Saved<bool> isIntroduced = new("Tormel.Endless.Introduced", false);

    RankBar level = null!;
    Chip blocks = null!;
    Chip layers = null!;
    /// <summary>
    /// False until SetUp has started the count. Show ignores changes before that, and none is lost,
    /// because SetUp reads the totals from the components themselves.
    /// </summary>
    bool isSetUp;

    protected override void Build()
    {
        var title = Title(Localization.KeyEndlessUiHeader);
        level = new();
        blocks = new("blocks", 0);
        layers = new("layers", 0);
        Places.Put(
            CoinCounter.Create().On(Spots.Coins),
            level.On(Spots.RankBar),
            new LimitRow(title, blocks, layers),
            new SettingsButton().On(Spots.Settings),
            Kit.IconButton("crown", static () =>
                    Contexts.sharedInstance.game.Open<EndlessListPopup>()
                )
                .On(Spots.Restart)
        );
        // Create can give null, and then nothing is placed at clearSpot.
        if (LayerClearButtons.Create() is { } clear)
            Places.Put(clear.On(clearSpot));
        // The chips were just made anew at 0, so the flag has to go back with them.
        isSetUp = false;
        ShowLevel();
        // Runs on unscaled time, so a slowed or stopped game time doesn't hold the counters at 0.
        Scope.After(CountDelay, SetUp, unscaled: true);
        Scope.Listen<IAnyEndlessClearedLayersListener>(this);
        Scope.Listen<IAnyEndlessClearedBlocksListener>(this);
        Scope.Listen<IAnyEndlessLevelListener>(this);
        Scope.Listen<IAnyEndlessLevelProgressListener>(this);
        Scope.OnBackKey(RunningChallenge.GoHome);
        if (isIntroduced.Value)
            return;
        // Saved before the text is shown, so the introduction isn't repeated even if the player
        // leaves while reading.
        isIntroduced.Value = true;
        Explain(Localization.KeyEndlessIntroText, blocks, ReadingSeconds);
    }

    void SetUp()
    {
        isSetUp = true;
        blocks.Label.CountTo(Contexts.game.endlessClearedBlocks.Value, CountTime);
        layers.Label.CountTo(Contexts.game.endlessClearedLayers.Value, CountTime);
    }

    public void OnAnyEndlessClearedBlocks(GameEntity entity, int value) => Show(blocks, value);

    public void OnAnyEndlessClearedLayers(GameEntity entity, int value) => Show(layers, value);

    /// <summary>
    /// The number always jumps to the new value once the chips are set up; the punch is left out
    /// while the icon is still 1.01 times its size or larger.
    /// </summary>
    void Show(Chip chip, int value)
    {
        if (!isSetUp)
            return;
        chip.Label.JumpTo(value);
        // Many blocks can leave at once; the icon would swell over its number.
        if (chip.Icon.LocalScale.X < 1.01f)
            Timeline.In(Scope).Then(Tweens.PunchScale(chip.Icon, new(0.2f, 0.2f, 0), 0.15f, 0, 0));
    }

    public void OnAnyEndlessLevel(GameEntity entity, int value) => ShowLevel();

    public void OnAnyEndlessLevelProgress(GameEntity entity, float value) => level.FillTo(value);

    /// <summary>
    /// Needed in Build as well as on a change of level, since the listeners report later changes.
    /// The stored level counts from 0 and the bar from 1, so a stored 4 is shown as 5.
    /// </summary>
    void ShowLevel()
    {
        level.Rank = Contexts.game.endlessLevel.Value + 1;
        level.FillTo(Contexts.game.endlessLevelProgress.Value);
    }
}
