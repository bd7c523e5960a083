using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Scene;
using Tormel.Game.Base.Ui.Fingers;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Main;

namespace Tormel.Scenes;

/// <summary>
/// Has never seen the game, doesn't read and knows no rule: does what the hand does, and goes on with that where no
/// hand helps.
/// </summary>
public sealed class Newcomer(TormelGame game, Player player)
{
    readonly List<TappingFinger> fingers = [];
    int look;

    /// <summary>How often the hand showed what to do.</summary>
    public int Shown { get; private set; }

    Host Host => game.Host;

    static GameContext World => Contexts.sharedInstance.game;

    /// <summary>Plays until the level is won, or gives up after so many tries.</summary>
    public bool WinLevel(int patience)
    {
        player.WaitForLevel();
        while (patience-- > 0 && !World.isLevelComplete)
            if (player.WaitFor(() => World.isLevelComplete || PressingFinger() != null, 2))
                Imitate();
            else
                TapSomeBlock();
        return player.WaitFor(static () => World.isLevelComplete, 3);
    }

    /// <summary>Presses the biggest button of what opens, until the next level has come. Has no patience for breaks.</summary>
    public bool GoOn() =>
        player.WaitFor(
            () =>
            {
                if (
                    World.isLevelComplete
                    && ModalService.Instance.HasAnyModalUi
                    && player.FindBiggestButton(static button => !Player.OffersBreak(button))
                        is { } button
                )
                    player.Tap(button);
                return !World.isLevelComplete && World.isAllFadeInComplete;
            },
            30
        );

    /// <summary>
    /// Presses where the finger presses and goes along with it until it is lifted, or moves no more. False without one.
    /// </summary>
    public bool Imitate()
    {
        if (PressingFinger() is not { } finger)
            return false;
        Shown++;
        var from = Tip(finger);
        player.Wait(0.4);
        var way = finger.IsAlive ? Tip(finger) - from : Vector2.Zero;
        if (way.Length() < 40)
            player.Tap(from);
        else
            player.Drag(from, way);
        return true;
    }

    TappingFinger? PressingFinger()
    {
        fingers.Clear();
        foreach (var root in Host.Interface.Roots)
            root.CollectInChildren(fingers);
        return fingers.Find(static finger => finger.IsDown && IsSeen(finger));
    }

    static bool IsSeen(Element element)
    {
        for (Node? node = element; node != null; node = node.Parent)
            if (!node.Active || node is Element { Alpha: < 0.5f })
                return false;
        return true;
    }

    static Vector2 Tip(TappingFinger finger) => new(finger.Position.X, finger.Position.Y);

    /// <summary>Tries one place of the pile after the other, whatever arrow is on it.</summary>
    void TapSomeBlock()
    {
        const int Columns = 12;
        const int Rows = 14;
        for (var i = 0; i < Columns * Rows; i++)
        {
            // Steps that share no factor with the number of places come to all of them, far apart.
            look = (look + 67) % (Columns * Rows);
            var point = new Vector2(
                Screen.ColumnWidth * (look % Columns + 0.5f) / Columns,
                500 + 1150f * (look / Columns) / Rows
            );
            if (!IsBlock(point))
                continue;
            player.Tap(point);
            return;
        }
    }

    bool IsBlock(Vector2 point) =>
        Host.Interface.Find(point) == null
        && Host.Scene.Colliders.Ray(Host.Scene.MainCamera!.ScreenPointToRay(point), out var hit)
        && hit.Node.GetInParents<BlockView>() != null;
}
