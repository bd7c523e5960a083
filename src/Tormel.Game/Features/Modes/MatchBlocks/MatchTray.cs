namespace Tormel.Game.Features.Modes.MatchBlocks;

/// <summary>The row below the pile. It hangs on the camera, so it stays where it is and as large as it is.</summary>
sealed class MatchTray : Behaviour
{
    const float Distance = 15;
    const float Below = 4f;

    /// <summary>Degrees by which it leans towards the player, who sees its places so.</summary>
    const float Lean = 22;
    const float Size = 0.65f;
    const float UsualFieldOfView = 40;

    readonly SceneCamera camera = Host.Current.Scene.MainCamera!;

    /// <summary>From left to right; blocks stand on them.</summary>
    public IReadOnlyList<Node> Tiles { get; }

    public MatchTray(int tileCount)
    {
        var node = new Node("match tray", camera.Node);
        node.Add(
            new ModelRenderer
            {
                Model = "match-tray",
                IsInPile = false,
                // White would outshine the blocks at night.
                Flash = Configs.Theme.IsDark() ? Color.Hex(0x4A3D96).WithAlpha(0.62f) : Color.Clear,
            }
        );
        Tiles =
        [
            .. Enumerable
                .Range(0, tileCount)
                .Select(i => new Node("tile", node)
                {
                    LocalPosition = new(i - (tileCount - 1) / 2f, 0.5f, 0),
                }),
        ];
        node.LocalRotation = Rotations.FromEuler(new(-Lean, 0, 0));
        node.Add(this);
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        var share = camera.FieldOfView / UsualFieldOfView;
        Node.LocalPosition = new(0, -Below * share, Distance);
        Node.LocalScale = new(Size * share);
    }

    /// <summary>The blocks on it are somebody else's.</summary>
    public void Remove()
    {
        foreach (var tile in Tiles)
        foreach (var block in tile.Children.ToArray())
            block.SetParent(null);
        Node.Destroy();
    }
}
