namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>The little worlds side by side in the sky. One of them is in the middle.</summary>
sealed class DioramaScene
{
    /// <summary>Cells from one island to the next.</summary>
    const float ItemsOffset = 7.4f;
    const float IslandWidth = 6.1f;
    const float MoveSeconds = 0.3f;
    const float Side = -24;
    const float CameraFov = 19;

    /// <summary>Cells that are seen over the height of the column.</summary>
    const float SeenHeight = 9.87f;

    static readonly Vector3 right = Vector3.Transform(
        Vector3.UnitX,
        Rotations.FromEuler(0, -Side, 0)
    );

    readonly Node row;
    readonly PaintedBuilding[][] islands;
    Timeline? motion;

    public SceneView View { get; } = new() { FillsWindow = true };

    public DioramaScene()
    {
        View.Fill();
        row = View.Scene.Create("row");
        islands = [.. Configs.Paintballs.Dioramas.Select(Build)];
        FitWindow();
    }

    /// <summary>A narrow window sees the island from further away.</summary>
    public void FitWindow()
    {
        var screen = Host.Current.Screen;
        var height = Math.Max(SeenHeight, IslandWidth * Screen.ColumnHeight / screen.Area.Width);
        View.LookAt(new(0, 0.32f, 0), height, Side, above: 33, CameraFov);
        View.Reach = ItemsOffset * 1.5f;
    }

    public PaintedBuilding Building(int diorama, int building) => islands[diorama][building];

    /// <summary>Shows how far all worlds are, at once.</summary>
    /// <param name="full">Buildings of the present one that are full.</param>
    /// <param name="fill">How full the next one is.</param>
    public void Refresh(int current, int full, float fill)
    {
        for (var i = 0; i < islands.Length; i++)
        for (var j = 0; j < islands[i].Length; j++)
            islands[i]
                [j]
                .Show(
                    i < current || (i == current && j < full) ? 1
                    : i == current && j == full ? fill
                    : 0
                );
    }

    /// <summary>Brings a world into the middle.</summary>
    public void Select(int diorama, Scope scope, bool animated)
    {
        motion?.Stop();
        var place = -ItemsOffset * diorama * right;
        if (!animated)
        {
            row.LocalPosition = place;
            return;
        }
        motion = Timeline.In(scope);
        motion.Unscaled = true;
        motion.Then(Tweens.LocalMove(row, place, MoveSeconds).By(Ease.InOutSine));
    }

    PaintedBuilding[] Build(Diorama diorama, int place)
    {
        var island = new Node(diorama.Name, row) { LocalPosition = ItemsOffset * place * right };
        PaintedBuilding.Put(View, new() { Model = diorama.Ground }, island);
        return
        [
            .. diorama.Buildings.Select(building => new PaintedBuilding(View, building, island)),
        ];
    }
}
