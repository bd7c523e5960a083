namespace Tormel.Game.Blocks.Looks;

/// <summary>
/// How the body of a block answers the player: it looks up under the pointer, gives way when pressed, tenses before it
/// leaves, nods when a neighbour goes. It never leaves its place, so none of this matters to the rules.
/// </summary>
public sealed class BlockGestures(BlockVisuals visuals)
{
    const float GleamStrength = 0.25f;
    const float GleamSeconds = 0.1f;

    const float LookUpSeconds = 0.08f;
    const float LookUpSize = 0.05f;
    const float LookUpLight = 0.18f;

    const float HintSize = 0.1f;
    const float HintLight = 0.5f;
    const float Shade = 0.32f;

    Timeline? bending;
    Timeline? nodding;
    Timeline? gleaming;
    Timeline? looking;
    float lookingUp;
    float light;

    Node Body => visuals.Node;

    /// <summary>From -1 in the shade to 1 for a block that the player should see first.</summary>
    public float Light
    {
        set
        {
            if (light == value)
                return;
            light = value;
            Shine();
        }
    }

    /// <summary>It comes a little nearer and gets lighter as long as the player aims at it.</summary>
    public void LookUp(bool isAimedAt)
    {
        looking?.Stop();
        looking = Timeline
            .In(Host.Current.Scope)
            .Then(
                Tweens
                    .Float(() => lookingUp, isAimedAt ? 1 : 0, LookUpSeconds, SetLookingUp)
                    .By(Ease.OutSine)
            );
    }

    public void Press() => Bend().Then(Tweens.Scale(Body, 0.92f, 0.06f).By(Ease.OutQuad));

    public void Release() => Bend().Then(Tweens.Scale(Body, 1, 0.18f).By(Ease.OutBack));

    /// <summary>Pulls itself together along its arrow and shoots off, drawn out by its speed.</summary>
    public void Launch()
    {
        Light = 0;
        LookUp(false);
        Bend()
            .Then(Tweens.Scale(Body, new Vector3(1.03f, 1.03f, 0.9f), 0.05f))
            .Then(Tweens.Scale(Body, new Vector3(0.95f, 0.95f, 1.12f), 0.12f))
            .Then(Tweens.Scale(Body, 1, 0.2f));
    }

    /// <summary>Is pressed flat for a moment against what it hit.</summary>
    /// <param name="direction">The way of the blow, seen from the block.</param>
    public void Knock(Vector3 direction)
    {
        var along = Vector3.Abs(direction);
        var flat = Vector3.One + new Vector3(0.04f) - along * 0.14f;
        Bend()
            .Then(Tweens.Scale(Body, flat, 0.05f))
            .Then(Tweens.Scale(Body, 1, 0.2f).By(Ease.OutBack));
        Gleam();
    }

    /// <summary>Rises a little and settles again.</summary>
    /// <param name="way">How far and where to, seen from the block.</param>
    public void Nod(Vector3 way)
    {
        nodding?.Stop();
        nodding = Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.LocalMove(Body, visuals.Middle + way, 0.08f))
            .Then(Tweens.LocalMove(Body, visuals.Middle, 0.17f).By(Ease.OutSine));
    }

    public void Gleam()
    {
        gleaming?.Stop();
        gleaming = Timeline
            .In(Host.Current.Scope)
            .Then(
                Tweens.Float(GleamStrength, 0, GleamSeconds, strength =>
                    visuals.Flash = Color.White.WithAlpha(strength)
                )
            );
    }

    /// <summary>Stands still, as new.</summary>
    public void Rest()
    {
        bending?.Stop();
        nodding?.Stop();
        gleaming?.Stop();
        looking?.Stop();
        Body.LocalScale = Vector3.One;
        Body.LocalPosition = visuals.Middle;
        visuals.Flash = Color.Clear;
        light = 0;
        SetLookingUp(0);
    }

    void SetLookingUp(float share)
    {
        lookingUp = share;
        Shine();
    }

    void Shine()
    {
        visuals.Swelling = 1 + LookUpSize * lookingUp + HintSize * Math.Max(light, 0);
        visuals.Light =
            light < 0 && lookingUp == 0
                ? light * Shade
                : Math.Max(LookUpLight * lookingUp, HintLight * light);
    }

    Timeline Bend()
    {
        bending?.Stop();
        return bending = Timeline.In(Host.Current.Scope);
    }
}
