using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Drill;

/// <summary>Grows in the place of a block and goes where that pointed, through everything in its way.</summary>
sealed class DrillTool()
    : PlacedTool(PowerupType.DrillV2, "drill", "drillV2", Localization.KeyPowerUpDrillHint)
{
    public const float GrowSeconds = 1;
    public const float SecondsPerBlock = 0.2f;

    const int Range = 30;
    const float LeaveSeconds = 10;

    static readonly Vector3Int firstTarget = new(-5, -8, 1);

    public override ToolRules Rules => ToolRules.Of(Configs.TormelPowerUpDrill);

    public override DateTime? LastUsed
    {
        get => Game.hasLastTimeDrillV2WasUsed ? Game.lastTimeDrillV2WasUsed.Value : null;
        set => Game.ReplaceLastTimeDrillV2WasUsed(value!.Value);
    }

    /// <summary>The level that brings the drill has a long row there.</summary>
    protected override GameEntity? BlockToTeachWith =>
        BlockService.FindInPlay(firstTarget) is { } block && BlockRoles.IsPlain(block)
            ? block
            : null;

    protected override void Work(GameEntity block)
    {
        var drill = Game.CreateEntity();
        drill.isCleanUpWithLevel = true;
        drill.AddPowerUpBlockToReplace(block);
        drill.AddAsset(ViewAssets.NameOf<DrillView>());
        var level = LevelService.Scope;
        var time = GrowSeconds;
        foreach (var target in FindTargets(block))
        {
            time += SecondsPerBlock;
            After(time, target, Drill);
        }
        level.After(time + LeaveSeconds, () => drill.isDestroyed = true);
    }

    /// <summary>The block itself, and whatever stands on its line. Gaps don't stop the drill.</summary>
    public static List<GameEntity> FindTargets(GameEntity block)
    {
        var way = TormelUtil.RoundToInt(
            Vector3.Transform(Vector3.UnitZ, block.orientation.Rotation)
        );
        var targets = new List<GameEntity>();
        for (var step = 0; step <= Range; step++)
            if (BlockService.FindInPlay(block.orientation.Position + way * step) is { } target)
                targets.Add(target);
        return targets;
    }

    static void Drill(GameEntity target)
    {
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Light);
        DrillView.Crumble(BlockService.PlaceOf(target));
        TakeOut(target);
    }
}
