using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Missiles;

/// <summary>Fires a salvo from a block. Each missile finds a block that can be seen from the top of its arc.</summary>
sealed class MissileTool()
    : PlacedTool(PowerupType.Missile, "rocket", "missile", Localization.KeyPowerUpMissileHint)
{
    /// <summary>So many of the first blocks that it looks at need a free way up, too.</summary>
    const int LookedAtClosely = 15;

    static ITormelPowerUpMissileConfig Config => Configs.TormelPowerUpMissile;

    public override ToolRules Rules => ToolRules.Of(Config);

    public override DateTime? LastUsed
    {
        get => Game.hasLastTimeMissileWasUsed ? Game.lastTimeMissileWasUsed.Value : null;
        set => Game.ReplaceLastTimeMissileWasUsed(value!.Value);
    }

    protected override void Work(GameEntity block)
    {
        var side = SideOfPlayer(block);
        var targets = FindTargets(block, side);
        TakeOut(block);
        Sounds.Play(Sound.Missile);
        var level = LevelService.Scope;
        var wait = TapLock.In(level);
        var (least, most) = (
            Config.FlyTimeDelayRangeForEachMissile.X,
            Config.FlyTimeDelayRangeForEachMissile.Y
        );
        var time = targets.Count == 0 ? 0 : Config.MissileFlyTime;
        foreach (var target in targets)
        {
            MissileView.Launch(target.WayPoints, side, time);
            level.After(time, () => MissileView.Explode(target.WayPoints[2]));
            After(time, target.TargetBlock, TakeOut);
            time += RandomService.Game.Float(least, most);
        }
        level.After(time, wait.Dispose, unscaled: true);
    }

    /// <summary>Nearest first.</summary>
    static List<MissileTargetData> FindTargets(GameEntity from, Vector3 side)
    {
        var start = BlockService.PlaceOf(from);
        var blocks = BlockService
            .BlockGroup.Where(block => block != from && BlockRoles.IsPlain(block))
            .ToArray();
        blocks.Shuffle(RandomService.Game);
        return
        [
            .. blocks
                .Select(
                    (block, i) =>
                        new MissileTargetData(block, WayTo(block)) is var target
                        && (
                            i >= LookedAtClosely || IsFree(target.WayPoints[0], target.WayPoints[1])
                        )
                        && Sees(target.WayPoints[1], block)
                            ? target
                            : null
                )
                .OfType<MissileTargetData>()
                .Take(Config.NumberOfRocketsSpawned)
                .OrderBy(target => Vector3.Distance(start, target.WayPoints[2])),
        ];

        Vector3[] WayTo(GameEntity block)
        {
            var end = BlockService.PlaceOf(block);
            return
            [
                start + side * Config.MissileStartPositionShift,
                (start + end) / 2 + side * Config.RocketBallisticArcExtrusionAmount,
                end,
            ];
        }
    }

    static bool IsFree(Vector3 from, Vector3 to) =>
        !Host.Current.Scene.Colliders.Ray(new(from, to - from), out _);

    static bool Sees(Vector3 from, GameEntity block) =>
        Host.Current.Scene.Colliders.Ray(new(from, BlockService.PlaceOf(block) - from), out var hit)
        && hit.Node.GetInParents<BlockView>()?.LinkedEntity == block;

    /// <summary>The side of a block that the player looks at most directly.</summary>
    static Vector3 SideOfPlayer(GameEntity block)
    {
        var way = BlockService.CameraPosition - BlockService.PlaceOf(block);
        return BlockService.Directions.MaxBy(side => Vector3.Dot(side, way));
    }
}
