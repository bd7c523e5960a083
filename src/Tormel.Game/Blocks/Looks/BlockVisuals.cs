using Tormel.Game.Blocks.Effects;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>
/// The body of a block below its view. It is built anew for each skin, and it moves by itself (squashes, nods, gleams)
/// while the view slides from cell to cell.
/// </summary>
public sealed class BlockVisuals
{
    /// <summary>Size of the two ends of a linked block.</summary>
    const float LinkedSize = 0.8f;

    readonly List<ModelRenderer> renderers = [];
    readonly List<ModelRenderer> arrows = [];
    readonly List<TrailEffect> trails = [];
    Color? arrowColor;

    /// <summary>Moves with the block's gestures; its origin is the middle of the block.</summary>
    public Node Node { get; }

    /// <summary>The middle of the block, seen from its own cell.</summary>
    public Vector3 Middle { get; private set; }

    public Node? InstantiatedModel { get; private set; }

    /// <summary>Size of the body beside that of other blocks; 0 hides it. Whatever hangs on the block may need its place.</summary>
    public float Size
    {
        get;
        set
        {
            field = value;
            if (InstantiatedModel is { } model)
                Resize(model);
        }
    } = 1;

    /// <summary>What the skin coloured the block with; white if it didn't.</summary>
    public Color Color { get; private set; } = Color.White;

    public BlockVisuals(Node view) => Node = new Node("Visuals", view);

    /// <param name="place">The block's place in the level, from 0 to 1 on each axis.</param>
    public void UpdateModel(
        BlockModelContainer models,
        BlockType type,
        Vector3 place,
        Quaternion rotation,
        int level,
        int modelIndex,
        TrailLook? trailLook
    )
    {
        InstantiatedModel?.Destroy();
        renderers.Clear();
        arrows.Clear();
        trails.Clear();
        Middle = MiddleOf(type);
        Node.LocalPosition = Middle;
        var holder = InstantiatedModel = new Node("Model", Node);
        Resize(holder);

        Color = Color.White;
        arrowColor = null;
        if (models.SetOf(level) is { AccentType: not AccentType.Disabled } set)
        {
            Color = BlockModelContainer.GetTargetColor(set, type, place, rotation);
            arrowColor = BlockModelContainer.GetArrowColor(set, rotation);
        }
        if (!type.IsLinkedBlock())
        {
            AddModel(models.GetModel(type, modelIndex), holder, type, Color);
            AddTrails(Middle, SizeOf(type).Z);
        }
        else
        {
            foreach (var end in BlockTypeExtensions.LocalCells(type))
            {
                AddModel(models.GetModel(type, modelIndex), holder, BlockType.Fwd1X1, Color, end);
                AddTrails(end, LinkedSize);
            }
            new BlockLinkView(holder).Setup(type);
        }
        holder.CollectInChildren(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            (renderer.IsInPile, renderer.WaitsInPile) = (IsInPile, WaitsInPile);
            (renderer.Light, renderer.Flash) = (Light, Veil);
        }
        arrows.AddRange(renderers.Where(static renderer => renderer.HasArrow));
        foreach (var renderer in arrows)
            renderer.HasArrow = ShowsArrow;

        void AddTrails(Vector3 middle, float length)
        {
            if (trailLook != null)
                trails.Add(new(trailLook, holder, middle, Color));
            if (models.Events?.Exhaust is { } exhaust)
                trails.Add(new(exhaust, holder, middle - Vector3.UnitZ * length / 2, Color));
        }
    }

    /// <summary>A body of its own in the place of the skin's. It looks the same in every skin and level.</summary>
    public ModelRenderer Dress(string model, Color color)
    {
        InstantiatedModel?.Destroy();
        renderers.Clear();
        arrows.Clear();
        trails.Clear();
        Node.LocalPosition = Middle = Vector3.Zero;
        (Color, arrowColor) = (color, null);
        var holder = InstantiatedModel = new Node("Model", Node);
        Resize(holder);
        var body = new Node(model, holder).Add(
            new ModelRenderer
            {
                Model = model,
                Color = color,
                IsInPile = IsInPile,
                Light = Light,
            }
        );
        renderers.Add(body);
        return body;
    }

    void Resize(Node model)
    {
        model.Active = Size > 0;
        var size = Size * Swelling;
        model.LocalScale = new(size);
        model.LocalPosition = -Middle * size;
    }

    void AddModel(
        ModelAsset? asset,
        Node holder,
        BlockType shape,
        Color color,
        Vector3Int? end = null
    )
    {
        if (asset == null)
            return;
        var node = new Node(asset.Mesh, holder)
        {
            LocalPosition = end ?? MiddleOf(shape),
            LocalScale = new(end == null ? 1 : LinkedSize),
        };
        var renderer = node.Add(
            new ModelRenderer
            {
                Model = asset.Mesh,
                Finish = asset.Finish,
                Sign = asset.Sign,
                Size = SizeOf(shape),
                HasArrow = shape.GetLocalMoveDirections() != Vector3Int.Zero,
                HasFrontDot = Configs.TormelSkins.FrontDotsEnabled,
            }
        );
        if (arrowColor is { } arrow)
            renderer.ArrowColor = arrow;
        node.Add(new ColoredBlockMesh(renderer) { Enabled = !asset.HasOwnColors })
            .SetColor(asset.Color ?? color);
    }

    /// <summary>Shows what the block draws behind it while it moves.</summary>
    public void SetEffectsActive(bool active)
    {
        foreach (var trail in trails)
            trail.IsActive = active;
    }

    public float Alpha
    {
        set
        {
            foreach (var renderer in renderers)
                renderer.Alpha = value;
            foreach (var trail in trails)
                trail.Alpha = value;
        }
    }

    /// <summary>A block on its way in or out doesn't shade those that it passes.</summary>
    public bool IsInPile
    {
        get;
        set
        {
            field = value;
            foreach (var renderer in renderers)
                renderer.IsInPile = value;
        }
    } = true;

    /// <summary>It belongs to a layer that hasn't come up yet.</summary>
    public bool WaitsInPile
    {
        get;
        set
        {
            field = value;
            foreach (var renderer in renderers)
                renderer.WaitsInPile = value;
        }
    }

    /// <summary>How much larger a gesture makes the body.</summary>
    public float Swelling
    {
        get;
        set
        {
            field = value;
            if (InstantiatedModel is { } model)
                Resize(model);
        }
    } = 1;

    /// <summary>A hollow arrow tells that the block waits for something.</summary>
    public ArrowStyle ArrowStyle
    {
        set
        {
            foreach (var renderer in renderers)
                renderer.ArrowStyle = value;
        }
    }

    /// <summary>False for a block that no tap can reach yet.</summary>
    public bool ShowsArrow
    {
        get;
        set
        {
            field = value;
            foreach (var renderer in arrows)
                renderer.HasArrow = value;
        }
    } = true;

    /// <summary>A colour laid over the whole block for a moment; its alpha is the strength.</summary>
    public Color Flash
    {
        set
        {
            foreach (var renderer in renderers)
                renderer.Flash = value.A > 0 ? value : Veil;
        }
    }

    /// <summary>The same for as long as nothing flashes.</summary>
    public Color Veil
    {
        get;
        set
        {
            field = value;
            Flash = Color.Clear;
        }
    } = Color.Clear;

    /// <summary>From -1, black, to 1, white.</summary>
    public float Light
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            foreach (var renderer in renderers)
                renderer.Light = value;
        }
    }

    static Vector3 MiddleOf(BlockType type)
    {
        var (min, max) = Corners(type);
        return (min + max) / 2;
    }

    static Vector3 SizeOf(BlockType type)
    {
        var (min, max) = Corners(type);
        return max - min + Vector3.One;
    }

    static (Vector3 Min, Vector3 Max) Corners(BlockType type)
    {
        var (min, max) = (Vector3.Zero, Vector3.Zero);
        foreach (Vector3 cell in BlockTypeExtensions.LocalCells(type))
            (min, max) = (Vector3.Min(min, cell), Vector3.Max(max, cell));
        return (min, max);
    }
}
