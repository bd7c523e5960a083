/*
 * Draws one worker as a figure that WorkersLayer creates, places anew at each refresh and removes.
 * It keeps no link to a worker, so the same figure can show another one next time.
 */
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Workers;

/// <summary>Moves a worker's little figure: he hops when he walks and nods when he works.</summary>
public sealed class WorkerControllerView : Behaviour
{
    const float HopTime = 0.36f;
    const float Hop = 14;
    const float Lean = 4;

    /// <summary>
    /// A random offset keeps the figures from hopping in step.
    /// </summary>
    readonly float start = RandomService.View.Float(0, HopTime);

    Element Figure => (Element)Node;

    public static WorkerControllerView Create(Element layer)
    {
        var figure = new Toy("builder/worker", 84) { Pivot = new(0.5f, 0.1f) };
        layer.Put(figure.At(Vector2.Zero));
        return figure.Add(new WorkerControllerView());
    }

    /// <param name="place">In the builder's world.</param>
    public void Show(BrisquellContext builder, Vector3 place, WorkerState state)
    {
        var pixels = BoardCamera.PixelsPerUnit(builder);
        var time = (float)(Host.Current.Clock.Time + start) / HopTime;
        // One hop lasts 0.36 seconds and a sway to both sides 0.72. At the middle of a hop the
        // swing is 1: he is 14 pixels up and leans 4 degrees.
        var swing = MathF.Sin(time * MathF.PI);
        var (up, lean) = state switch
        {
            WorkerState.Idle => (0, 0),
            WorkerState.Activating => (0, 3 * Lean * Math.Max(0, swing)),
            _ => (Hop * MathF.Abs(swing), Lean * swing),
        };
        Figure.AnchoredPosition = new Vector2(place.X, place.Y) * pixels + new Vector2(0, up);
        Figure.LocalRotation = Rotations.FromEuler(new(0, 0, lean));
    }

    public void Go() => Figure.Destroy();
}
