using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Vines;

/// <summary>Whatever is newly made hits the vines right beside it.</summary>
sealed class UnlockVineSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(contexts.brisquell, BrisquellMatcher.Evolved.Added())
{
    static readonly Vector2Int[] neighbors = [new(1, 0), new(-1, 0), new(0, -1), new(0, 1)];

    protected override bool Filter(BrisquellEntity entity) =>
        entity is { isEvolved: true, hasBoardPosition: true };

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var entity in entities)
        foreach (var way in neighbors)
            if (
                contexts.brisquell.GetEntityWithVineArea(entity.boardPosition.Value + way) is
                { isObscured: false, isDestroyed: false } vine
            )
                Hit(vine);
    }

    void Hit(BrisquellEntity vine)
    {
        var area = vine.vineArea;
        var (cell, hit) = (area.Value, area.Hit);
        vine.ReplaceVineArea(cell, area.InitialHit, hit - 1);
        BoardEffects.Play(BoardEffects.VineHit, vine.brisquellPosition3.Value);
        Sounds.Play(Configs.BrisquellEffects.VineHitAudio);
        if (hit > 1)
            return;
        var map = contexts.brisquell.vineAreaMap.Value;
        map.Remove(cell);
        contexts.brisquell.ReplaceVineAreaMap(map);
        contexts.brisquell.CreateEntity().AddVineAreaRemoved(cell);
        vine.isDestroyed = true;
    }
}
