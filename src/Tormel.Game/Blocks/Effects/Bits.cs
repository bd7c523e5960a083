namespace Tormel.Game.Blocks.Effects;

/// <summary>All small things in the air. There are only so many: a new one takes the place of the oldest.</summary>
sealed class Bits : Behaviour
{
    const int Most = 160;

    static Bits? shared;

    readonly Bit?[] bits = new Bit?[Most];
    int next;
    int flying;

    static Bits() => Statics.OnReset(static () => shared = null);

    /// <summary>Throws one from a place, in any direction.</summary>
    /// <param name="color">Of what it comes from.</param>
    public static void Throw(BitsLook look, Vector3 place, Color color)
    {
        shared ??= Host.Current.Scene.Create("Bits").Add<Bits>();
        shared.Take().Fly(look, place, color);
    }

    public static void Burst(BitsLook look, Vector3 place, Color color)
    {
        for (var i = 0; i < look.Count; i++)
            Throw(look, place, color);
    }

    Bit Take()
    {
        var bit = bits[next] ??= new Bit(Node);
        next = (next + 1) % Most;
        flying = Most;
        return bit;
    }

    protected override void OnUpdate()
    {
        if (flying == 0)
            return;
        flying = 0;
        var seconds = Host.Current.Clock.Delta;
        foreach (var bit in bits)
            if (bit?.Step(seconds) == true)
                flying++;
    }
}
