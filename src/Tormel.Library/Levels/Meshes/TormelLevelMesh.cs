/*
 * Voxelizes the mesh into whole cells and has DefaultLevelGenerator fill them, with the draft's
 * block pool, random source and solvability setting. Bake writes the result into the draft's
 * level, while GetMeshLevel only returns it. Positions that are given skip the voxelizing, but not
 * the hollowing when FillCenter is off.
 */
using System.Globalization;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels.Meshes;

/// <summary>Turns a mesh into a level of its shape.</summary>
public sealed class TormelLevelMesh(LevelDraft draft, Mesh mesh)
{
    /// <summary>Cells along the longest side of the mesh.</summary>
    public float Size { get; set; } = 10;

    public bool FillCenter => draft.FillCenter;

    /// <summary>Fills the level anew, in the cells of the mesh or in others that are given.</summary>
    public void Bake(Vector3Int[]? positions = null) =>
        draft.Level.Blocks = GetMeshLevel(positions).Blocks;

    public Vector3Int[] GetModifiedPositions() =>
        [.. draft.Level.Blocks.Select(block => block.Position)];

    public LevelDataContainer GetMeshLevel(Vector3Int[]? cells)
    {
        // Both stay -1 in the log when the cells were given and nothing was measured.
        var (unit, resolution) = (-1f, -1f);
        cells ??= GetAvailableCells(out unit, out resolution);
        if (!FillCenter)
            cells = [.. LevelGeneratorUtils.GetShell(cells).Distinct()];
        Log.Info(
            string.Create(
                CultureInfo.InvariantCulture,
                $"Voxelized Result -Mesh={mesh}, Unit={unit}, Resolution={resolution} ----->result: {cells.Length} cells"
            )
        );
        return CreateLevel(cells);
    }

    public Vector3Int[] GetAvailableCells(out float unit, out float resolution)
    {
        resolution = Size;
        var voxels = Voxelizer.Fill(mesh, resolution, out var edge);
        unit = edge;
        // Dividing by the edge turns cube middles into cell numbers: with an edge of 0.5, a middle
        // at 1.25 gives 2.5 and so cell 2.
        return [.. voxels.Select(voxel => TormelUtil.FloorToInt(voxel / edge)).Distinct()];
    }

    public LevelDataContainer CreateLevel(Vector3Int[] availableCells) =>
        new DefaultLevelGenerator(
            draft.RandomBlockPool,
            draft.CreateRandom(),
            draft.RandomSolvableGuaranteed
        ).Generate(availableCells);
}
