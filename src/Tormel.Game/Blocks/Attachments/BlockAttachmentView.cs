using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Blocks.Attachments;

/// <summary>
/// Shows what hangs on a block, in three lines for a plain model:
/// <code>
/// [ViewAsset("Mark")]
/// sealed class MarkView : BlockAttachmentView { protected override void Build() => Add("rotate-mark"); }
/// </code>
/// </summary>
public abstract class BlockAttachmentView : StageView
{
    bool isEnding;

    /// <summary>The block that it hangs on.</summary>
    protected GameEntity Block { get; private set; } = null!;

    protected BlockView BlockView { get; private set; } = null!;

    /// <summary>Its own turn: that of the block, unless it has a top that has to stay up.</summary>
    protected virtual bool StandsUpright => false;

    /// <summary>How large the block's own look is meanwhile; 0 hides it.</summary>
    protected virtual float BlockSize => 1;

    /// <summary>Seconds that it is still seen after its end, as long as its block is there.</summary>
    protected virtual float EndSeconds => 0;

    /// <summary>Makes what is seen. Its models stand in the middle of the block's cell.</summary>
    protected abstract void Build();

    /// <summary>Shows how it lets go of its block.</summary>
    protected virtual void PlayEnd() { }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        isEnding = false;
        base.Link(contexts, entity);
        Block = entity.referenceBlock.LinkedBlock;
        if (Block is not { isEnabled: true, hasView: true, view.Value: BlockView view })
        {
            entity.isDestroyed = true;
            return;
        }
        BlockView = view;
        Scope.Listen<IGameDestroyedListener>(new HostEnd(this), Block);
        Node.SetParent(view.Node, keepWorld: false);
        if (StandsUpright)
            Node.LocalRotation = Quaternion.Inverse(Block.orientation.Rotation);
        view.Visuals.Size = BlockSize;
        Scope.OnEnd(() => view.Visuals.Size = 1);
        Build();
    }

    /// <summary>A model from `content/models/`.</summary>
    protected ModelRenderer Add(string model, Finish finish = Finish.Vinyl, float alpha = 1) =>
        new Node(model, Node).Add(
            new ModelRenderer
            {
                Model = model,
                Finish = finish,
                Alpha = alpha,
            }
        );

    /// <summary>Takes all models off, to show another state.</summary>
    protected void Clear()
    {
        foreach (var part in Node.Children.ToArray())
            part.Destroy();
    }

    public override void OnDestroyed(GameEntity entity)
    {
        if (
            EndSeconds <= 0
            || Block is not { isEnabled: true, isDestroyed: false, isMovedOut: false }
        )
        {
            base.OnDestroyed(entity);
            return;
        }
        isEnding = true;
        PlayEnd();
        Scope.After(EndSeconds, () => Cleanup(isPooled: false), unscaled: true);
    }

    /// <summary>The block's own view may be used again, so nothing may be left on it.</summary>
    sealed class HostEnd(BlockAttachmentView view) : IGameDestroyedListener
    {
        public void OnDestroyed(GameEntity entity)
        {
            if (view.isEnding)
                view.Cleanup(isPooled: false);
            else
                view.LinkedEntity.isDestroyed = true;
        }
    }
}
