using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Progression.Rank;
using Tormel.Game.Features.SpecialBlocks.PowerUps.Buttons;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>How many power-ups the player has, and what the event log hears of them.</summary>
public static class PowerupService
{
    /// <summary>Of each kind, until its button was shown.</summary>
    const int FreeAtFirst = 2;

    /// <summary>Tools used on a level, over all attempts.</summary>
    internal static readonly PerLevel<int> UsedOnLevel = new("POWER_UPS_USED_ON_LEVEL_");

    static readonly PerName<int> stock = new("Tormel.Powerup.");
    static readonly PerName<bool> isNew = new("Tormel.Powerup.", true);

    static readonly List<Tool> tools = [];

    static PowerupService() => Statics.OnReset(tools.Clear);

    internal static IReadOnlyList<Tool> Tools => tools;

    static GameContext Game => Contexts.sharedInstance.game;

    public static int GetAmount(PowerupType type) =>
        Game.GetEntityWithPowerupAmount(type)?.powerupAmount.Value ?? 0;

    public static void AddPowerUps(PowerupType type, int amount) =>
        Game.GetEntityWithPowerupAmount(type)!.ReplacePowerupAmount(type, GetAmount(type) + amount);

    public static void RemovePowerUps(PowerupType type, int amount)
    {
        if (GetAmount(type) > 0)
            AddPowerUps(type, -Math.Min(amount, GetAmount(type)));
    }

    /// <summary>Takes a tool as its button does when the player has one.</summary>
    public static void Take(PowerupType type) => tools.Find(tool => tool.Type == type)?.Take();

    /// <summary>The player has put the tool away, or the level is over.</summary>
    public static void CancelPowerUpRequest()
    {
        if (Game.hasPlaceablePowerUpRequest)
            Game.RemovePlaceablePowerUpRequest();
        DestroyActiveHints();
    }

    public static void DestroyActiveHints()
    {
        foreach (var hint in Game.GetGroup(GameMatcher.PowerUpHint).GetEntities())
            hint.isDestroyed = true;
    }

    public static void TrackPowerupUsed(PowerupType type) =>
        Tracking.Instance.Track(
            2,
            "currency_spend",
            ("currency_type", CurrencyOf(type)),
            ("amount", 1),
            ("balance", GetAmount(type)),
            ("location", "level_mid"),
            ("blocks_left", BlockService.BlockGroup.Count),
            ("details", Details)
        );

    public static void TrackPowerUpReceived(
        PowerupType type,
        int quantity,
        int balance,
        string location
    ) =>
        Tracking.Instance.Track(
            "currency_receive",
            ("currency_type", CurrencyOf(type)),
            ("amount", quantity),
            ("balance", balance),
            ("location", location),
            ("details", Details)
        );

    /// <summary>Each tool has its button on the main screen.</summary>
    internal static void Add(Tool tool)
    {
        tools.Add(tool);
        tool.CheckClock();
        MainScreen.Add(tool.Type, () => new PowerUpButton(tool));
    }

    /// <summary>Takes up the saved stock. Who has never seen a kind begins with a few of it.</summary>
    internal static void LoadStock()
    {
        foreach (var type in Enum.GetValues<PowerupType>())
        {
            var saved = stock[AmountOf(type)];
            Game.CreateEntity()
                .AddPowerupAmount(type, saved < 1 && isNew[NewsOf(type)] ? FreeAtFirst : saved);
        }
    }

    internal static void SaveStock(List<GameEntity> changed)
    {
        foreach (var entity in changed)
            stock[AmountOf(entity.powerupAmount.Type)] = entity.powerupAmount.Value;
    }

    /// <summary>Its button was shown: from now on there are no free ones.</summary>
    internal static void SetKnown(PowerupType type)
    {
        if (isNew[NewsOf(type)])
            isNew[NewsOf(type)] = false;
    }

    static string AmountOf(PowerupType type) => $"{type}.Amount";

    static string NewsOf(PowerupType type) => $"{type}.IsEnabledFirstTime";

    static string CurrencyOf(PowerupType type) => $"booster_{type.ToString().ToLowerInvariant()}";

    /// <summary>Kind and number of the level, and the player's rank.</summary>
    static string Details =>
        string.Join(
            '_',
            LevelService.CurrentLevelType,
            LevelService.GetLevelDifficultyString(Game.currentLevelMetaData.Level),
            LevelService.CurrentLevel,
            NormalLevelUpBarService.IsUnlocked ? $"{Game.userLevelBar.Value}" : "None"
        );
}
