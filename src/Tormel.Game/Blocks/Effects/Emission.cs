namespace Tormel.Game.Blocks.Effects;

/// <summary>
/// The light of glowing blocks. Only the last one to move shines, and one that hits something flares up for a moment
/// besides.
/// </summary>
sealed class Emission : Behaviour
{
    const float Duration = 0.9f;
    const float EchoDuration = Duration / 16;

    /// <summary>How fast the light follows: the share of the difference that it makes up in a second.</summary>
    const float Inertia = 9;
    const float EchoInertia = 8 * Inertia;
    const float EchoStrength = 6;

    static Emission? shared;

    Lamp glow;
    Lamp echo;

    static Emission() => Statics.OnReset(static () => shared = null);

    static Emission Shared => shared ??= Host.Current.Scene.Create("Emission").Add<Emission>();

    public static void SetEmission(Node source, Color color) =>
        Shared.glow = Shared.glow with { Source = source, Color = color, Left = Duration };

    public static void SetEcho(Node source, Color color) =>
        Shared.echo = Shared.echo with { Source = source, Color = color, Left = EchoDuration };

    protected override void OnUpdate()
    {
        var seconds = Host.Current.Clock.Delta;
        glow = glow.After(seconds, Inertia);
        echo = echo.After(seconds, EchoInertia);
        var scene = Host.Current.Scene;
        scene.Glow = glow.Light(1);
        scene.Echo = echo.Light(EchoStrength);
    }

    readonly record struct Lamp(Node? Source, Color Color, float Left, float Brightness)
    {
        public Lamp After(float seconds, float inertia)
        {
            if (Source == null)
                return this;
            if (!Source.IsAlive || (Left <= 0 && Brightness < 0.01f))
                return default;
            var left = Math.Max(0, Left - seconds);
            var share = Math.Min(1, inertia * seconds);
            return this with { Left = left, Brightness = float.Lerp(Brightness, left, share) };
        }

        public Glow Light(float strength) =>
            Source == null
                ? default
                : new(Source.Position, Vector3.One, Color, Brightness * strength);
    }
}
