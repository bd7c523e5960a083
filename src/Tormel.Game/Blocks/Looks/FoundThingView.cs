namespace Tormel.Game.Blocks.Looks;

/// <summary>Something among the blocks that isn't one, and answers when it is pressed.</summary>
abstract class FoundThingView : BlockBaseView
{
    BoxCollider collider = null!;

    /// <summary>The player has pressed it, while no popup is open.</summary>
    protected abstract void Press();

    protected override void Make() => collider = Node.Add(new BoxCollider());

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Node.LocalPosition = PositionInternal;
        // Not to be seen before it appears together with the blocks.
        Node.LocalScale = Vector3.Zero;
        if (ComesLater)
            GrowInPlace(1, Ease.OutBounce, delay: 1);
        else
            entity.isFadingIn = true;
    }

    protected override void OnUpdate()
    {
        if (IsLinked && Host.Current.Pointer.Down && IsUnderPointer())
            Press();
    }

    bool IsUnderPointer() =>
        !ModalService.Instance.HasAnyModalUi
        && !Host.Current.Interface.IsPointerOver
        && Host.Current.Scene.MainCamera is { } camera
        && Host.Current.Scene.Colliders.Ray(
            camera.ScreenPointToRay(Host.Current.Pointer.Position),
            out var hit
        )
        && hit.Collider == collider;

    /// <summary>A model from `content/models/`, tinted if it can be.</summary>
    protected Node Add(string model, Color? color = null)
    {
        var node = new Node(model, Node);
        node.Add(new ModelRenderer { Model = model, Color = color ?? Color.White });
        return node;
    }
}
