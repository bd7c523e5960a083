/*
 * Sets the player's paint and the progress of the present little world by hand, through the
 * helpers that change the save and the running game together.
 */
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>Paint and half-painted worlds for trying them out.</summary>
public sealed class PaintballsCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public int PaintballsToSet { get; set; }

    /// <summary>
    /// Adds the difference: with 150 in the purse and 100 wanted, 50 are taken away.
    /// </summary>
    public void SetPaintballsAmount() =>
        PaintballsExtensions.AddPaintballs(
            PaintballsToSet - PaintballsExtensions.GetPaintballsAmount()
        );

    public void Add100Paintballs() => PaintballsExtensions.AddPaintballs(100);

    public void ResetFilledObjects()
    {
        PaintballsExtensions.SetIndex(Game, 0);
        PaintballsExtensions.SetFill(Game, 0);
    }

    /// <summary>
    /// The index counts full buildings: of five it becomes 4, and the last is due.
    /// </summary>
    public void LeftOneBuildingUnfilled() =>
        PaintballsExtensions.SetIndex(Game, Configs.Paintballs.Dioramas[0].Buildings.Count - 1);

    public void ResetFilling() => ResetFilledObjects();
}
