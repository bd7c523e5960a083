using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>What can be seen, and so tapped, from one side of the pile.</summary>
public sealed class PileView
{
    // Corners of a square on each face, and how many of all these points have to be in sight for a tap.
    const float Corner = 0.28f;
    const int PointsToTap = 2;

    readonly Vector3 eye;

    /// <param name="eye">The direction from the pile to the camera.</param>
    public PileView(Vector3 eye) => this.eye = Vector3.Normalize(eye);

    /// <summary>From the right, above and in front: how every level is seen first.</summary>
    public static PileView Start { get; } = new(new(0.72f, 0.70f, -1));

    /// <summary>The start view and the views that turning the pile leads to.</summary>
    public static IReadOnlyList<PileView> AllAround { get; } =
    [
        Start,
        new(new(-0.72f, 0.70f, -1)),
        new(new(-1, 0.70f, 0.72f)),
        new(new(0.72f, 0.70f, 1)),
        new(new(0.72f, -0.70f, -1)),
        new(new(-0.72f, -0.70f, -1)),
        new(new(-1, -0.70f, 0.72f)),
        new(new(0.72f, -0.70f, 1)),
    ];

    public bool CanTap(Pile pile, int block)
    {
        var seen = 0;
        foreach (var cell in pile.CellsOf(block))
            seen += CountSeenPoints(pile.Cells, cell);
        return seen >= PointsToTap;
    }

    /// <summary>Whether a block stands so that it can hide something of another one.</summary>
    public bool MayHide(Pile pile, int block, int other)
    {
        foreach (var cell in pile.CellsOf(block))
        foreach (var behind in pile.CellsOf(other))
            if (IsTowardsEye(cell - behind))
                return true;
        return false;
    }

    bool IsTowardsEye(Vector3Int way) =>
        way.X * eye.X >= 0 && way.Y * eye.Y >= 0 && way.Z * eye.Z >= 0;

    public bool CanTap(CellLines cells, Vector3Int cell) =>
        CountSeenPoints(cells, cell) >= PointsToTap;

    int CountSeenPoints(CellLines cells, Vector3Int cell)
    {
        var seen = 0;
        foreach (var face in BlockService.Directions)
            if (Vector3.Dot(face, eye) > 0 && !cells.Contains(cell + face))
                seen += CountSeenPoints(cells, cell, face);
        return seen;
    }

    int CountSeenPoints(CellLines cells, Vector3Int cell, Vector3Int face)
    {
        var along = new Vector3(face.Y, face.Z, face.X) * Corner;
        var across = new Vector3(face.Z, face.X, face.Y) * Corner;
        var middle = cell + (Vector3)face * 0.5f;
        var seen = 0;
        for (var i = 0; i < 4; i++)
            if (
                IsInSight(
                    cells,
                    middle + along * ((i & 1) * 2 - 1) + across * ((i & 2) - 1),
                    cell + face
                )
            )
                seen++;
        return seen;
    }

    /// <summary>Follows the line to the camera from cell to cell until it leaves the pile.</summary>
    bool IsInSight(CellLines cells, Vector3 point, Vector3Int cell)
    {
        var step = new Vector3Int(Math.Sign(eye.X), Math.Sign(eye.Y), Math.Sign(eye.Z));
        var perCell = Vector3.One / Vector3.Abs(eye);
        var next = ((Vector3)cell + (Vector3)step * 0.5f - point) / eye;
        while (cells.IsInBox(cell))
        {
            if (cells.Contains(cell))
                return false;
            if (next.X <= next.Y && next.X <= next.Z)
            {
                cell += new Vector3Int(step.X, 0, 0);
                next.X += perCell.X;
            }
            else if (next.Y <= next.Z)
            {
                cell += new Vector3Int(0, step.Y, 0);
                next.Y += perCell.Y;
            }
            else
            {
                cell += new Vector3Int(0, 0, step.Z);
                next.Z += perCell.Z;
            }
        }
        return true;
    }
}
