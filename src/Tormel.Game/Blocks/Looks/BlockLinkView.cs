using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>What holds the two ends of a linked block together: a bar, and a collar where it enters each end.</summary>
public sealed class BlockLinkView
{
    public Node LinkTransform { get; }

    /// <summary>The collar of the far end.</summary>
    public Node CageTransform { get; }

    public BlockLinkView(Node parent)
    {
        LinkTransform = Part("Link", parent, Configs.Tormel.BlockLinkPrefab);
        // The bar is made upright.
        LinkTransform.LocalRotation = Rotations.FromEuler(0, 0, 90);
        CageTransform = Part("Cage", parent, Configs.Tormel.BlockLinkPrefab + "-cage");
        Part("Near cage", parent, Configs.Tormel.BlockLinkPrefab + "-cage").LocalRotation =
            Rotations.FromEuler(0, 180, 0);
    }

    public void Setup(BlockType type)
    {
        Vector3 farEnd = BlockTypeExtensions.LocalCells(type)[1];
        LinkTransform.LocalScale = LinkTransform.LocalScale with { Y = farEnd.X * 0.5f - 0.5f };
        LinkTransform.LocalPosition = farEnd * 0.5f;
        CageTransform.LocalPosition = farEnd;
    }

    static Node Part(string name, Node parent, string model)
    {
        var node = new Node(name, parent);
        node.Add(new ModelRenderer { Model = model });
        return node;
    }
}
