/*
 * Turns the pointer's press, movement and release into a throw. Execute goes by the grabbed bomb:
 * without one a press may pick it up, with one the held pointer moves it and the release ends the
 * hold, while an open modal puts it back unthrown. PickUp puts the first point into the swing
 * queue, so Swing and LetGo can always peek. LetGo hands the curve over as ThrowData, which
 * ThrownBombView turns into a flight.
 */
using Tormel.Engine.Input;
using Tormel.Game.Blocks.Taps;

namespace Tormel.Game.Features.SpecialBlocks.Bombs;

/// <summary>
/// The player picks the bomb up, swings it and lets it go. A mere tap throws it, too; who stops before letting go has
/// changed their mind.
/// </summary>
sealed class HoldBombSystem(Contexts contexts) : IExecuteSystem
{
    readonly GameContext game = contexts.game;
    readonly Group<GameEntity> bombs = contexts.game.GetGroup(GameMatcher.BlockBomb);

    /// <summary>The last moments of the swing, oldest first.</summary>
    readonly Queue<(double Time, Vector2 Point)> swing = [];
    TapLock? hold;
    bool isSwinging;

    static ITormelBombConfig Config => Configs.TormelBomb;

    static Pointer Pointer => Host.Current.Pointer;

    static double Now => Host.Current.Clock.UnscaledTime;

    public void Execute()
    {
        if (bombs.Count == 0)
            return;
        if (game.grabbedBombEntity is not { } bomb)
        {
            if (Pointer.Down && !ModalService.Instance.HasAnyModalUi)
                PickUp();
        }
        else if (ModalService.Instance.HasAnyModalUi)
            PutBack(bomb);
        else if (Pointer.Held)
            Swing(bomb);
        else
            LetGo(bomb);
    }

    void PickUp()
    {
        var scene = Host.Current.Scene;
        if (
            Host.Current.Interface.IsPointerOver
            || scene.MainCamera is not { } camera
            || !scene.Colliders.Ray(camera.ScreenPointToRay(Pointer.Position), out var hit)
            || hit.Node.Get<ThrownBombView>() is not { IsFlying: false } view
        )
            return;
        // Kept until PutBack disposes of it, so each way of ending the hold has to go through
        // there.
        hold = TapLock.In(LevelService.Scope);
        isSwinging = false;
        swing.Clear();
        swing.Enqueue((Now, Pointer.Position));
        view.LinkedEntity.isGrabbedBomb = true;
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
    }

    void Swing(GameEntity bomb)
    {
        var (time, point) = swing.Peek();
        // Once true it stays true for this hold. Either enough distance or enough time makes it
        // more than a tap, so a long press without movement is no tap either.
        isSwinging |=
            Vector2.Distance(point, Pointer.Position) > Config.MinThrowPixelDistance
            || Now - time > Config.ThrowBufferMaxTime;
        swing.Enqueue((Now, Pointer.Position));
        // Drops points older than the buffer time but keeps the last one for LetGo. With a buffer
        // of 0.1 seconds, a finger that rests that long leaves a start close to its end, and the
        // throw is called off.
        while (swing.Count > 1 && Now - swing.Peek().Time > Config.ThrowBufferMaxTime)
            swing.Dequeue();
        if (isSwinging)
            bomb.ReplacePosition3(PointBefore(Pointer.Position));
    }

    void LetGo(GameEntity bomb)
    {
        var from = swing.Peek().Point;
        // A tap picks a random target, and a swing that is still long enough is aimed. Otherwise
        // no ThrowData is set, and the bomb only goes back to its waiting place.
        if (!isSwinging)
            bomb.ReplaceThrowData(BombThrow.AtRandom(PlaceOf(bomb)));
        else if (Vector2.Distance(from, Pointer.Position) > Config.MinThrowPixelDistance)
            bomb.ReplaceThrowData(BombThrow.Aimed(PlaceOf(bomb), from, Pointer.Position));
        PutBack(bomb);
    }

    void PutBack(GameEntity bomb)
    {
        bomb.isGrabbedBomb = false;
        if (bomb.hasPosition3)
            bomb.RemovePosition3();
        hold?.Dispose();
    }

    static Vector3 PlaceOf(GameEntity bomb) => bomb.view.Value.Node.Position;

    static Vector3 PointBefore(Vector2 point) =>
        Host.Current.Scene.MainCamera!.ScreenPointToRay(point).At(Config.RelativeScreenPosition.Z);
}
