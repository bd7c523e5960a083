using Tormel.Engine.Input;
using Tormel.Game.Blocks.Taps;

namespace Tormel.Game.Blocks.Camera;

/// <summary>
/// The level without a mouse: the arrows go from block to block and turn the pile where no block follows, Space or Enter
/// lets the chosen one go. With Shift the arrows turn the pile at once, with Control they move a closer view aside; plus
/// and minus zoom.
/// </summary>
static class LevelKeys
{
    /// <summary>Pixels that a mouse would have to move in a second.</summary>
    const float Speed = 540;

    static readonly Key[] arrows = [Key.Left, Key.Right, Key.Up, Key.Down];

    /// <summary>
    /// The way to the next block, slanting between two arrows; nothing in steps in which no arrow asks for one.
    /// </summary>
    public static Vector2 Step =>
        Arrows != Vector2.Zero
        && !Held(Key.Control)
        && !Held(Key.Shift)
        && Array.Exists(arrows, static key => Host.Current.Keyboard.Repeated(key))
            ? Vector2.Normalize(Arrows)
            : Vector2.Zero;

    /// <summary>As far as a mouse would drag the pile in this step to turn it.</summary>
    public static Vector2 Turn =>
        !Held(Key.Control) && (Held(Key.Shift) || BlockAim.IsAtEdge) ? Way : Vector2.Zero;

    /// <summary>1 to come closer, -1 to go away.</summary>
    public static float Zoom => AreFree ? Direction(Key.Minus, Key.Plus) : 0;

    /// <summary>How far the pile is moved aside in this step.</summary>
    public static Vector2 Pan => Held(Key.Control) ? Way : Vector2.Zero;

    public static bool Tap =>
        AreFree
        && (Host.Current.Keyboard.Pressed(Key.Space) || Host.Current.Keyboard.Pressed(Key.Enter));

    public static bool AreUsed => Tap || Arrows != Vector2.Zero;

    /// <summary>Where the arrows point that are held.</summary>
    public static Vector2 Arrows =>
        AreFree ? new(Direction(Key.Left, Key.Right), Direction(Key.Down, Key.Up)) : Vector2.Zero;

    static Vector2 Way => Arrows * Speed * Host.Current.Clock.Delta;

    /// <summary>A button that was chosen with the keys keeps them.</summary>
    static bool AreFree => Host.Current.Interface.Focus.Current == null;

    static float Direction(Key back, Key ahead) => (Held(ahead) ? 1 : 0) - (Held(back) ? 1 : 0);

    static bool Held(Key key) => Host.Current.Keyboard.Held(key);
}
