namespace Tormel.Game.Blocks.Effects;

/// <summary>All small things in the air. There are only so many: a new one takes the place of the oldest.</summary>
sealed class Bits : Behaviour
{
    const int Most = 160;

    static Bits? shared;

    /// <summary>The oldest first.</summary>
    readonly List<Bit> flying = [];
    readonly Stack<Bit> resting = [];

    static Bits() => Statics.OnReset(static () => shared = null);

    /// <summary>Throws one from a place.</summary>
    /// <param name="color">Of what it comes from.</param>
    /// <param name="way">Where to; in any direction when nothing is said.</param>
    public static void Throw(BitsLook look, Vector3 place, Color color, Vector3? way = null)
    {
        shared ??= Host.Current.Scene.Create("Bits").Add<Bits>();
        shared.Take().Fly(look, place, color, way);
    }

    public static void Burst(BitsLook look, Vector3 place, Color color)
    {
        for (var i = 0; i < look.Count; i++)
            Throw(look, place, color);
    }

    /// <summary>Throws them outwards in a ring that the player sees from the front.</summary>
    public static void Ring(BitsLook look, Vector3 place, Color color)
    {
        var view = Bit.View;
        for (var i = 0; i < look.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / look.Count);
            Throw(look, place, color, Vector3.Transform(new(sin, cos, 0), view));
        }
    }

    Bit Take()
    {
        if (!resting.TryPop(out var bit))
        {
            bit = flying.Count < Most ? new Bit(Node) : flying[0];
            flying.Remove(bit);
        }
        flying.Add(bit);
        return bit;
    }

    protected override void OnUpdate()
    {
        var seconds = Host.Current.Clock.Delta;
        var left = 0;
        for (var i = 0; i < flying.Count; i++)
            if (flying[i] is var bit && bit.Step(seconds))
                flying[left++] = bit;
            else
                resting.Push(bit);
        flying.RemoveRange(left, flying.Count - left);
    }
}
