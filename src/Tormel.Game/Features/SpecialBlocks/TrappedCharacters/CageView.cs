using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Features.SpecialBlocks.TrappedCharacters;

/// <summary>
/// A little friend in a golden cage, who looks at the player. Freed, it comes close, cheers and flies to the collection.
/// </summary>
[ViewAsset("cage")]
sealed class CageView : BlockAttachmentView, IClickedBlockListener, ITrappedCharacterFreedListener
{
    const float FriendSize = 1.22f;
    const float Distance = 6;
    const float HintSeconds = 0.5f;

    ModelRenderer? friend;
    Timeline? bump;

    protected override bool StandsUpright => true;

    protected override float BlockSize => 0;

    protected override void Build()
    {
        Add("cage");
        if (Block.trappedCharacterData.Value is { } character)
        {
            friend = Add(character.ModelRef.Name);
            friend.Node.LocalScale = new(FriendSize);
            friend.Node.Add(new LooksAtPlayer());
        }
        Scope.Listen<IClickedBlockListener>(this, Block);
        ListenLater(() => Scope.Listen<ITrappedCharacterFreedListener>(this, Block));
    }

    /// <summary>The blocks that still hold it light up.</summary>
    public void OnClickedBlock(GameEntity entity)
    {
        if (Block.isTrappedCharacterFreed)
            return;
        bump?.Stop(complete: true);
        bump = Timeline.In(Scope).Then(Tweens.PunchScale(Node, new(-0.2f), 0.4f, 1));
        Sounds.Play(Sound.BlockBump);
        foreach (var next in TrappedCharactersService.FindAround(Block))
            if (next is { hasView: true, view.Value: BlockView view })
                Timeline
                    .In(Scope)
                    .Then(
                        Tweens.Float(0, 0.8f, HintSeconds / 2, light => view.Gestures.Light = light)
                    )
                    .Then(
                        Tweens.Float(0.8f, 0, HintSeconds / 2, light => view.Gestures.Light = light)
                    );
    }

    public void OnTrappedCharacterFreed(GameEntity entity)
    {
        if (Host.Current.Scene.MainCamera is not { } camera)
            return;
        bump?.Stop(complete: true);
        Node.SetParent(camera.Node);
        var ray = MainScreen.ButtonOf(Place.Characters) is { } collection
            ? camera.ScreenPointToRay(collection.ScreenRect.Center)
            : camera.ViewportPointToRay(Contexts.game.trappedCharacterViewportTarget.Value);
        var way = Vector3.Transform(ray.Direction, Quaternion.Inverse(camera.Node.Rotation));
        Sounds.Play(Sound.LockOpens);
        Timeline
            .In(Scope)
            .At(0, Tweens.LocalMove(Node, new(0, 0, Distance), 0.9f).By(Ease.OutCubic))
            .With(Tweens.LocalRotate(Node, Quaternion.Identity, 0.9f).By(Ease.OutCubic))
            .At(0.5f, Open)
            .At(1.8f, Tweens.LocalMove(Node, way / way.Z * Distance, 1).By(Ease.InCubic))
            .With(Tweens.Scale(Node, 0, 1).By(Ease.InCubic));
    }

    /// <summary>The cage is lifted off.</summary>
    void Open()
    {
        Sounds.Play(Sound.ItemFound);
        var cage = Node.Children[0];
        Timeline
            .In(Scope)
            .Then(Tweens.LocalMove(cage, new(0, 1.2f, 0), 0.4f).By(Ease.OutCubic))
            .With(Tweens.Scale(cage, 0, 0.4f).By(Ease.InCubic));
        if (friend != null)
            Timeline.In(Scope).Then(Tweens.PunchScale(friend.Node, new(0.2f), 1, 3));
    }

    /// <summary>Never quite: it has a will of its own.</summary>
    sealed class LooksAtPlayer : Behaviour
    {
        protected override void OnUpdate()
        {
            if (Host.Current.Scene.MainCamera is not { } camera || Node.Parent is not { } cage)
                return;
            var eye = cage.ToLocal(camera.Node.Position);
            if (new Vector2(eye.X, eye.Z).Length() > 0.1f)
                Node.LocalRotation = Rotations.Look(new(-eye.X, 0, -eye.Z));
        }
    }
}
