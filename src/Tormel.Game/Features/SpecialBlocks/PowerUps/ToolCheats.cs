using Tormel.Game.Base.Developer;
using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>The bomb that is thrown.</summary>
public sealed class BlockBombCheats : ICorvaneDebugOption
{
    /// <summary>Takes one without using any up.</summary>
    public void SpawnBomb() => ToolCheats.Try(PowerupType.Bomb);

    public void AddBombs() => PowerupService.AddPowerUps(PowerupType.Bomb, 1);
}

/// <summary>The bomb that is placed.</summary>
public sealed class BombV2Cheats : ICorvaneDebugOption
{
    public void SpawnBomb() => ToolCheats.Try(PowerupType.BombV2);

    public void AddBombs() => PowerupService.AddPowerUps(PowerupType.BombV2, 1);
}

public sealed class DrillV2Cheats : ICorvaneDebugOption
{
    public void SpawnDrill() => ToolCheats.Try(PowerupType.DrillV2);

    public void AddDrills() => PowerupService.AddPowerUps(PowerupType.DrillV2, 1);
}

public sealed class MissileCheats : ICorvaneDebugOption
{
    public void SpawnPowerUp() => ToolCheats.Try(PowerupType.Missile);

    public void AddPowerUp() => PowerupService.AddPowerUps(PowerupType.Missile, 1);
}

public sealed class HighlightCheats : ICorvaneDebugOption
{
    public void AddBombs() => PowerupService.AddPowerUps(PowerupType.Highlight, 1);
}

static class ToolCheats
{
    /// <summary>The one that it uses up comes on top.</summary>
    public static void Try(PowerupType type)
    {
        PowerupService.AddPowerUps(type, 1);
        PowerupService.Take(type);
    }
}
