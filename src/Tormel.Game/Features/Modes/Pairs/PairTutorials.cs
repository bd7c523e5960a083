using Tormel.Game.Features.Modes.Tutorials;

namespace Tormel.Game.Features.Modes.Pairs;

/// <summary>The first pair, and the first bomb. Both point at blocks that their levels have there.</summary>
static class PairTutorials
{
    public const string Match = "PairModeMatchTutorial";
    public const string Bomb = "PairModeBombTutorial";

    static readonly Dictionary<string, Vector3Int[]> cells = new()
    {
        [Match] = [new(0, 0, 0), new(1, 2, 0)],
        [Bomb] = [new(0, 0, 0), new(0, 3, 0)],
    };

    public static IReadOnlyList<Vector3Int> CellsOf(GameModeTutorialData tutorial) =>
        cells.GetValueOrDefault(tutorial.ScreenViewResourceName, []);

    public static Vector3Int? BombCellOf(GameModeTutorialData tutorial) =>
        tutorial.ScreenViewResourceName == Bomb ? cells[Bomb][1] : null;
}

[ViewAsset(PairTutorials.Match)]
sealed class PairModeMatchTutorialView : GameModeTutorialOverlayView
{
    protected override void Build()
    {
        Tap(Localization.KeyModeTutorialPairFirst, new(0, 0, 0));
        Tap(Localization.KeyModeTutorialPairSecond, new(1, 2, 0));
    }
}

[ViewAsset(PairTutorials.Bomb)]
sealed class PairModeBombTutorialView : GameModeTutorialOverlayView
{
    protected override void Build()
    {
        Tap(Localization.KeyModeTutorialPairBomb, new(0, 3, 0));
        Tap(Localization.KeyModeTutorialPairSecond, new(0, 0, 0));
    }
}
