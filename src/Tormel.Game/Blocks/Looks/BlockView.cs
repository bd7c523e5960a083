using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Blocks.Looks;

/// <summary>
/// Shows a block and plays what happens to it. It decides nothing, but the game waits for its animations: it takes
/// <c>Move</c> and <c>Bump</c> off the block when they are over.
/// </summary>
[ViewAsset(BlockFactory.DefaultAsset)]
public partial class BlockView : BlockBaseView
{
    readonly List<BoxCollider> colliders = [];

    public BlockVisuals Visuals { get; private set; } = null!;

    public BlockGestures Gestures { get; private set; } = null!;

    /// <summary>One for each cell: what a touch meets.</summary>
    public IReadOnlyList<BoxCollider> Colliders => colliders;

    protected override void Make()
    {
        Visuals = new BlockVisuals(Node);
        Gestures = new BlockGestures(Visuals);
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Listen(entity);
        if (
            ProgressiveService.IsProgressiveEnabled
            && TormelUtil.GetSelectedBlockSkinData(contexts)?.UnlockType
                == SkinUnlockType.Progressive
        )
            StandUpright(entity);
        foreach (var cell in entity.blockVolume.Values)
            colliders.Add(Node.Add(new BoxCollider { Center = cell }));
        Node.LocalPosition = PositionInternal;
        Node.LocalRotation = RotationInternal;
        // Not to be seen before it appears.
        Node.LocalScale = Vector3.Zero;
        Name = $"{Name.Split('_')[0]}_{entity.blockType.Value}";
        UpdateBlocks();
        ShowDepth();
        if (ComesLater)
            GrowInPlace();
    }

    public override void Unlink()
    {
        Finish(complete: true);
        Gestures.Rest();
        foreach (var collider in colliders)
            Node.Remove(collider);
        colliders.Clear();
        base.Unlink();
    }

    protected override void OnFadeInAnimation(float duration, float delay)
    {
        Visuals.IsInPile = Visuals.WaitsInPile = false;
        Timeline
            .In(Scope)
            .At(delay + duration / 2, () => Visuals.IsInPile = Stands)
            .At(delay + duration, () => Visuals.WaitsInPile = IsInside);
    }

    /// <summary>
    /// Blocks that leave to the same side all show the same picture, however they were turned. Wide ones would stand in
    /// other cells then, so they stay.
    /// </summary>
    static void StandUpright(GameEntity block)
    {
        if (block.blockVolume.Values.Any(static cell => cell.X != 0 || cell.Y != 0))
            return;
        var front = Vector3.Transform(Vector3.UnitZ, block.orientation.Rotation);
        var turn = Rotations.FromTo(-Vector3.UnitZ, front);
        block.orientation.Rotation = Rotations.Look(front, Vector3.Transform(Vector3.UnitY, turn));
    }

    void Listen(GameEntity entity)
    {
        Scope.Listen<IMoveListener>(this, entity);
        Scope.Listen<IInvalidMoveListener>(this, entity);
        Scope.Listen<IBumpListener>(this, entity);
        Scope.Listen<IExplosionForceListener>(this, entity);
        Scope.Listen<IGoldenBlockToDestroyRemovedListener>(this, entity);
        // The first model is built with the link.
        ListenLater(() =>
        {
            Scope.Listen<IBlockTypeListener>(this, entity);
            Scope.Listen<IForcedColorListener>(this, entity);
            Scope.Listen<IForcedColorRemovedListener>(this, entity);
            Scope.Listen<IAnySkinSelectedListener>(this);
        });
    }
}
