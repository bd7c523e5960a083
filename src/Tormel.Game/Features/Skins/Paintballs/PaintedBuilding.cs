namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>A building of white clay that takes on its colours from below. Small toys spring up once it has them all.</summary>
sealed class PaintedBuilding
{
    const float FillSeconds = 0.25f;
    const float ToyDelay = 0.3f;
    const float ToySeconds = 0.4f;

    readonly DioramaBuilding data;
    readonly ModelRenderer model;
    readonly (Node Node, float Scale)[] toys;
    Timeline? motion;
    float shown;

    public PaintedBuilding(SceneView view, DioramaBuilding data, Node island)
    {
        this.data = data;
        model = Put(view, data, island);
        toys = [.. data.Toys.Select(toy => (Put(view, toy, island).Node, toy.Scale))];
        Show(0);
    }

    /// <summary>Where the paint stands now: drops fly there.</summary>
    public Vector3 Surface => model.Node.ToWorld(new(0, shown * data.Height * 0.9f, 0));

    /// <summary>Just over its roof.</summary>
    public Vector3 Above => model.Node.ToWorld(new(0, data.Height, 0)) + new Vector3(0, 0.35f, 0);

    public static ModelRenderer Put(SceneView view, DioramaToy toy, Node island)
    {
        var model = view.Put("toys/" + toy.Model, new(toy.X, 0, toy.Z), island);
        model.Node.LocalRotation = Rotations.FromEuler(0, toy.Turn, 0);
        model.Node.LocalScale = new(toy.Scale);
        return model;
    }

    /// <summary>Has so much of its colours at once, from 0 to 1.</summary>
    public void Show(float fill)
    {
        motion?.Stop();
        model.Node.LocalScale = new(data.Scale);
        Paint(fill);
        foreach (var (node, scale) in toys)
            Grow(node, fill >= 1 ? scale : 0);
    }

    /// <summary>The paint rises. Once it has reached the roof, the toys come.</summary>
    public void FillTo(float fill, Scope scope)
    {
        motion?.Stop();
        motion = Timeline.In(scope);
        motion.Unscaled = true;
        motion.Then(Tweens.Float(shown, fill, FillSeconds, Paint).By(Ease.Linear));
        if (fill < 1)
            return;
        motion.At(FillSeconds, Tweens.PunchScale(model.Node, new(0.06f, -0.1f, 0.06f), 0.5f, 3));
        for (var i = 0; i < toys.Length; i++)
        {
            var (node, scale) = toys[i];
            motion.At(
                FillSeconds + i * ToyDelay,
                Tweens.Float(0, scale, ToySeconds, size => Grow(node, size)).By(Ease.OutBack)
            );
        }
    }

    void Paint(float fill)
    {
        shown = fill;
        // What has all its colours needs no paint in its material.
        model.PaintedTo = fill < 1 ? fill * data.Height : null;
        model.Finish = fill < 1 ? Finish.Paint : Finish.Vinyl;
    }

    static void Grow(Node node, float size)
    {
        node.Active = size > 0;
        node.LocalScale = new(size);
    }
}
