using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>What holds the two ends of a linked block together: a bar between them and a frame around the far one.</summary>
public sealed class BlockLinkView
{
    public Node LinkTransform { get; }
    public Node CageTransform { get; }

    public BlockLinkView(Node parent)
    {
        var config = Configs.Tormel;
        LinkTransform = new Node("Link", parent)
        {
            // The bar is made upright.
            LocalRotation = Rotations.FromEuler(0, 0, 90),
        };
        LinkTransform.Add(new ModelRenderer { Model = config.BlockLinkPrefab });
        CageTransform = new Node("Cage", parent);
        CageTransform.Add(new ModelRenderer { Model = config.BlockLinkPrefab + "-cage" });
    }

    public void Setup(BlockType type)
    {
        Vector3 farEnd = BlockTypeExtensions.LocalCells(type)[1];
        LinkTransform.LocalScale = LinkTransform.LocalScale with { Y = farEnd.X * 0.5f - 0.5f };
        LinkTransform.LocalPosition = farEnd * 0.5f;
        CageTransform.LocalPosition = farEnd;
    }
}
