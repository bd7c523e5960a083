using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>The body of a block below its view: model, colour, arrow and ribbons.</summary>
sealed class BlockModel
{
    readonly Node body;
    readonly ModelRenderer renderer;
    readonly TrailRenderer trail;

    public BlockModel(Node view)
    {
        body = new Node("Body", view);
        renderer = body.Add(new ModelRenderer());
        trail = body.Add(new TrailRenderer { Enabled = false });
    }

    public void Build(GameEntity block)
    {
        var (min, max) = (Vector3.Zero, Vector3.Zero);
        foreach (var cell in block.blockVolume.Values)
            (min, max) = (Vector3.Min(min, cell), Vector3.Max(max, cell));
        body.LocalPosition = (min + max) / 2;
        body.LocalScale = Vector3.One;
        renderer.Size = max - min + Vector3.One;
        renderer.HasArrow = block.hasMoveDirection;
        renderer.Color = DirectionColors.Of(BlockService.GetWorldMoveDirection(block));
        renderer.Alpha = 1;
        renderer.Flash = Color.Clear;
        trail.Enabled = false;
    }

    public void ShowTrail(Vector3 direction)
    {
        trail.Direction = direction;
        trail.Enabled = true;
    }

    /// <summary>Presses the block together along its arrow.</summary>
    public Tween Squash(float length, float seconds) =>
        Tweens.Scale(body, new Vector3(1, 1, length), seconds);

    public void Fade(float alpha)
    {
        renderer.Alpha = alpha;
        trail.Alpha = alpha;
    }

    /// <summary>A short white gleam.</summary>
    public void Flash() =>
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.Float(0.25f, 0, 0.1f, a => renderer.Flash = Color.White.WithAlpha(a)));
}
