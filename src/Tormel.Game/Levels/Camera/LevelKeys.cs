using Tormel.Engine.Input;

namespace Tormel.Game.Levels.Camera;

/// <summary>
/// The level without a mouse: the arrows turn the pile and come closer, with Shift they tilt it, with Control they move it
/// aside, and Space or Enter taps the block in the middle.
/// </summary>
static class LevelKeys
{
    /// <summary>Pixels that a mouse would have to move in a second.</summary>
    const float Speed = 540;

    /// <summary>As far as a mouse would drag the pile in this step to turn it.</summary>
    public static Vector2 Turn =>
        Held(Key.Control) ? Vector2.Zero
        : Held(Key.Shift) ? Way
        : Way with { Y = 0 };

    /// <summary>1 to come closer, -1 to go away.</summary>
    public static float Zoom => Held(Key.Control) || Held(Key.Shift) ? 0 : Arrows.Y;

    /// <summary>How far the pile is moved aside in this step.</summary>
    public static Vector2 Pan => Held(Key.Control) ? Way : Vector2.Zero;

    public static bool Tap =>
        AreFree
        && (Host.Current.Keyboard.Pressed(Key.Space) || Host.Current.Keyboard.Pressed(Key.Enter));

    public static bool AreUsed => Tap || Arrows != Vector2.Zero;

    static Vector2 Way => Arrows * Speed * Host.Current.Clock.Delta;

    static Vector2 Arrows =>
        AreFree ? new(Direction(Key.Left, Key.Right), Direction(Key.Down, Key.Up)) : Vector2.Zero;

    /// <summary>A button that was chosen with the keys keeps them.</summary>
    static bool AreFree => Host.Current.Interface.Focus.Current == null;

    static float Direction(Key back, Key ahead) => (Held(ahead) ? 1 : 0) - (Held(back) ? 1 : 0);

    static bool Held(Key key) => Host.Current.Keyboard.Held(key);
}
