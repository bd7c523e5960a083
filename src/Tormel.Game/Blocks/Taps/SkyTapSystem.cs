using Tormel.Game.Blocks.Camera;

namespace Tormel.Game.Blocks.Taps;

/// <summary>
/// A tap into the open sky hides the interface or brings it back. Whoever drags, narrowly misses a block or taps on when
/// the block has just left doesn't mean that, nor does whoever aims a tool.
/// </summary>
sealed class SkyTapSystem(Contexts contexts) : IExecuteSystem
{
    const float LongestTap = 0.35f;
    const float PauseAfterBlock = 0.5f;

    /// <summary>Cells between the tap and the nearest block.</summary>
    const float Clearance = 0.5f;
    const int Directions = 8;

    readonly GameContext game = contexts.game;
    Vector2? start;
    double startedAt;
    double blockTouchedAt = double.NegativeInfinity;

    static double Now => Host.Current.Clock.Time;

    public void Execute()
    {
        var pointer = Host.Current.Pointer;
        if (game.touchedBlockEntity != null)
            blockTouchedAt = Now;
        if (pointer.Down)
        {
            game.isCameraRotated = false;
            start = IsOpenSky(pointer.Position) ? pointer.Position : null;
            startedAt = Now;
        }
        if (start is not { } place)
            return;
        if (
            Vector2.Distance(place, pointer.Position) > Configs.TormelInput.DragThreshold
            || Now - startedAt > LongestTap
            || game.isCameraRotated
            || (IsBusy && !CanBringBack(game))
        )
            start = null;
        else if (pointer.Up)
            game.CreateEntity().isRequestHideGameUi = true;
    }

    bool IsBusy => game.hasPlaceablePowerUpRequest || BlockInteraction.IsDisabled(contexts);

    /// <summary>What was hidden can be brought back whatever the blocks are doing.</summary>
    static bool CanBringBack(GameContext game) =>
        game.isHideGameUi && !ModalService.Instance.HasAnyModalUi;

    bool IsOpenSky(Vector2 point)
    {
        if (
            Now - blockTouchedAt < PauseAfterBlock
            || Host.Current.Interface.IsPointerOver
            || !game.hasLevelBounds
        )
            return false;
        var distance = Clearance / CameraService.CellsAPixel(game);
        for (var i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Directions);
            if (MeetsSomething(point + new Vector2(cos, sin) * distance))
                return false;
        }
        return !MeetsSomething(point);
    }

    /// <summary>Not only blocks: what lies in the pile to be found is pressed, too.</summary>
    static bool MeetsSomething(Vector2 point)
    {
        var scene = Host.Current.Scene;
        return scene.MainCamera is { } camera
            && scene.Colliders.Ray(camera.ScreenPointToRay(point), out _);
    }
}
