using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.SpecialBlocks.PowerUps;

namespace Tormel.Game.Features.SpecialBlocks.Bombs;

/// <summary>A bomb that waits before the pile until the player throws it. Until then it costs nothing.</summary>
sealed class ThrownBomb() : Tool(PowerupType.Bomb, "bomb-throw", "bomb")
{
    /// <summary>The bomb may hang for long, and the words would lie over the pile.</summary>
    const float HintSeconds = 6;

    static ITormelBombConfig Config => Configs.TormelBomb;

    static PowerupPurchaseType Purchase =>
        (PowerupPurchaseType)Configs.Tormel.PowerupsPurchaseBehaviour;

    public override ToolRules Rules =>
        new(
            Config.Enabled,
            Config.MinLevel,
            Config.WaitForBlockCount ? Config.BlockCountToWait : int.MaxValue,
            (Purchase & PowerupPurchaseType.RV) != 0 ? Config.RvRewardAmount : 0,
            Config.RechargeTimeSeconds,
            (Purchase & PowerupPurchaseType.Coins) != 0 ? Config.CoinCost : null
        );

    public override DateTime? LastUsed
    {
        get =>
            Configs.Tormel.PowerupsUseGeneralCooldown && Game.hasLastPowerupTime
                ? Game.lastPowerupTime.Value
            : Game.hasLastBombTime ? Game.lastBombTime.Value
            : null;
        set
        {
            Game.ReplaceLastBombTime(value!.Value);
            Game.ReplaceLastPowerupTime(value.Value);
        }
    }

    public override bool IsAtWork => Game.GetGroup(GameMatcher.BlockBomb).Count > 0;

    public override void Take()
    {
        var bomb = Game.CreateEntity();
        bomb.isBlockBomb = true;
        bomb.isActivePowerUp = true;
        bomb.isCleanUpWithLevel = true;
        bomb.AddAsset(ViewAssets.NameOf<ThrownBombView>());
        var hint = Game.Show<ToolHintView>();
        hint.AddPowerUpHint(Localization.KeyPowerUpBombThrow);
        // By then it may be that of another tool.
        var life = hint.creationIndex;
        LevelService.Scope.After(HintSeconds, () =>
        {
            if (hint.isEnabled && hint.creationIndex == life)
                hint.isDestroyed = true;
        });
    }

    /// <summary>It flies.</summary>
    public void CountThrow()
    {
        PowerupService.DestroyActiveHints();
        Spend();
    }
}
