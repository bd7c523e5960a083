namespace Tormel.Game.Blocks.Effects;

/// <summary>One small thing in the air.</summary>
sealed class Bit
{
    readonly Node node;
    readonly ModelRenderer renderer;
    BitsLook? look;
    Vector3 speed;
    Vector3 spin;
    float age;
    float seconds;
    float size;

    public Bit(Node parent)
    {
        node = new Node("Bit", parent) { Active = false };
        renderer = node.Add(new ModelRenderer { IsInPile = false });
    }

    /// <summary>How the player looks at the scene.</summary>
    public static Quaternion View =>
        Host.Current.Scene.MainCamera?.Node.Rotation ?? Quaternion.Identity;

    /// <param name="wanted">Where to; null = in any direction.</param>
    public void Fly(BitsLook look, Vector3 place, Color color, Vector3? wanted)
    {
        var random = RandomService.View;
        this.look = look;
        var way = wanted ?? random.Vector3(new(-1), new(1));
        speed = way * look.Speed / Math.Max(0.5f, way.Length());
        spin = random.Vector3(new(-400), new(400));
        age = 0;
        seconds = look.Seconds * random.Float(0.7f, 1);
        size = look.Size * random.Float(0.7f, 1.2f);
        renderer.Model = look.Model.Mesh;
        renderer.Finish = look.Model.Finish;
        renderer.Color = look.Colors is { Length: > 0 } colors ? random.Element(colors) : color;
        node.LocalPosition = place + way * look.Body / 2;
        node.LocalScale = new(look.Body > 0 ? size : 0);
        node.Active = true;
    }

    /// <summary>False when it has gone.</summary>
    public bool Step(float passed)
    {
        if (!node.Active)
            return false;
        age += passed;
        if (age >= seconds)
        {
            node.Active = false;
            return false;
        }
        speed += Host.Current.Scene.Gravity * look!.Weight * passed;
        node.LocalPosition += speed * passed;
        node.LocalRotation = look.HasFront
            ? View * Rotations.FromEuler(Sway(spin.X), Sway(spin.Y), Lean())
            : node.LocalRotation * Rotations.FromEuler(spin * passed);
        var part = age / seconds;
        var grown = look.Body > 0 ? 1 : Math.Min(part * 8, 1);
        node.LocalScale = new(size * grown * (1 - part * part));
        return true;
    }

    /// <summary>Degrees to and fro, so that it is never seen from the side.</summary>
    float Sway(float spin) => 28 * MathF.Sin(age * spin / 60 + spin);

    float Lean()
    {
        if (!look!.Points)
            return Sway(spin.Z) * 0.7f;
        var way = Vector3.Transform(speed, Quaternion.Inverse(View));
        return float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
    }
}
