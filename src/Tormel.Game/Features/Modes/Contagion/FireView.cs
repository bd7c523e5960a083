/*
 * Sets a block on fire, lets the flames flare up and finally shrinks the block away. Build adds a
 * burnt body and a flames node, starts both at nothing and brings them in together, then listens
 * for the two mode events on its own block. Each event handler starts one tween and leaves the
 * game state alone. The tweens and both subscriptions belong to Scope.
 */
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.Contagion;

/// <summary>A block that burns: dark with glowing edges, and flames on top where there is room.</summary>
[ViewAsset("FireBlock")]
sealed class FireView
    : BlockAttachmentView,
        IContagiousModeBurnDownListener,
        IContagiousModeBrightenUpListener
{
    const float BurnUpSeconds = 1;
    const float BurnDownSeconds = 1;
    const float FlareSeconds = 0.6f;

    static readonly (Vector3 At, float Size)[] flames =
    [
        (new(0, 0.72f, 0), 0.62f),
        (new(-0.26f, 0.62f, 0.1f), 0.40f),
        (new(0.27f, 0.6f, -0.1f), 0.34f),
    ];

    ModelRenderer body = null!;
    Node fire = null!;

    protected override bool StandsUpright => true;

    /// <summary>It is still there until the fire has caught.</summary>
    protected override float BlockSize => 0.86f;

    protected override void Build()
    {
        body = Add("fire-block", alpha: 0);
        body.Sign = new("icon:fire", Color.White, 0.8f);
        fire = new Node("flames", Node) { LocalScale = Vector3.Zero };
        // Looked up once, while building: a block that is covered now gets no flames later. The
        // empty fire node stays, so the tweens below still have something to scale.
        if (!IsCovered)
            foreach (var (at, size) in flames)
                AddFlame(at, size);
        // Body and flames come in over the same second. The ordinary block loses its size after
        // that, so no gap shows while the body is still half transparent.
        Timeline
            .In(Scope)
            .Then(Tweens.Float(0, 1, BurnUpSeconds, alpha => body.Alpha = alpha))
            .With(Tweens.Scale(fire, 1, BurnUpSeconds).By(Ease.OutBack))
            .OnComplete(() => BlockView.Visuals.Size = 0);
        Scope.Listen<IContagiousModeBurnDownListener>(this, Block);
        Scope.Listen<IContagiousModeBrightenUpListener>(this, Block);
    }

    bool IsCovered => BlockService.FindInPlay(Block.orientation.Position + Vector3Int.Up) != null;

    /// <summary>Each flickers in its own rhythm.</summary>
    void AddFlame(Vector3 at, float size)
    {
        var flame = new Node("flame", fire) { LocalPosition = at };
        flame.Add(
            new ModelRenderer
            {
                Model = "card",
                IsCard = true,
                IsInPile = false,
                Finish = Finish.Flame,
                Sign = new("icon:fire", Color.White, size),
            }
        );
        // This is half a cycle: at 0.3 the flame stretches for 0.3 seconds and sinks for 0.3. It
        // starts at 0.85, where the loop also ends, so it repeats without a jump.
        var seconds = RandomService.View.Float(0.25f, 0.4f);
        flame.LocalScale = new(1, 0.85f, 1);
        Timeline
            .In(Scope)
            .Then(Tweens.Scale(flame, new Vector3(1, 1.1f, 1), seconds).By(Ease.InOutSine))
            .Then(Tweens.Scale(flame, new Vector3(1, 0.85f, 1), seconds).By(Ease.InOutSine))
            .Loop();
    }

    /// <summary>
    /// One punch of 1.2 seconds, twice FlareSeconds, stronger in height than in width.
    /// </summary>
    public void OnContagiousModeBrightenUp(GameEntity entity) =>
        Timeline
            .In(Scope)
            .Then(Tweens.PunchScale(fire, new(0.35f, 0.5f, 0.35f), 2 * FlareSeconds, 1, 0));

    /// <summary>
    /// Scales the whole Node instead of fire, so the flames below it shrink along.
    /// </summary>
    public void OnContagiousModeBurnDown(GameEntity entity) =>
        Timeline.In(Scope).Then(Tweens.Scale(Node, 0, BurnDownSeconds).By(Ease.InQuad));
}
