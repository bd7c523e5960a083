using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Time;
using Tormel.Game.Builder.Worlds;

namespace Tormel.Game.Builder.Camps;

/// <summary>
/// The camps of finished boards: each makes coins by the hour, up to what it can hold. They are emptied together, and then
/// rest for a while.
/// </summary>
public static class CampService
{
    const double SecondsPerHour = 3600;

    public static WorldData WorldOf(Contexts contexts) =>
        Configs.BrisquellWorld.GetWorld(contexts.brisquell.selectedWorld.Value)!;

    public static BrisquellEntity? CampOf(Contexts contexts, BoardMapData board) =>
        contexts.brisquell.GetEntityWithBrisquellCampObject(board.CampLevelSaveKey);

    /// <summary>Puts up the camp that the player had there.</summary>
    /// <param name="unlock">He has earned one, even if none was saved.</param>
    public static void TryCreateCampObject(Contexts contexts, BoardMapData board, bool unlock)
    {
        if (board.Quest is not { CampLevels.Count: > 0 } quest || CampOf(contexts, board) != null)
            return;
        if (SafeJson.Read<CampObjectSaveData>(board.CampLevelSaveKey, out var saved))
            SetLevel(contexts.brisquell.CreateEntity(), board, saved.Level);
        else if (unlock)
            SetLevel(contexts.brisquell.CreateEntity(), board, 0);
    }

    /// <summary>A level that the camp doesn't have is the nearest one.</summary>
    internal static void SetLevel(BrisquellEntity camp, BoardMapData board, int level)
    {
        var levels = board.Quest!.CampLevels;
        level = Math.Clamp(level, 0, levels.Count - 1);
        camp.ReplaceBrisquellCampObject(board.CampLevelSaveKey, level);
        camp.ReplaceBrisquellCampIncome(levels[level].Reward.AsBigInt());
        camp.ReplaceBrisquellCampIncomeCap(levels[level].RewardCap.AsBigInt());
        camp.isUpgradeMaxed = level == levels.Count - 1;
        if (!camp.isUpgradeMaxed)
        {
            camp.ReplaceUpgradeCost(
                BrisquellCurrencyType.HardCurrency,
                levels[level].Cost.AsBigInt()
            );
            return;
        }
        if (camp.hasUpgradeCost)
            camp.RemoveUpgradeCost();
        camp.isAffordable = false;
    }

    /// <param name="time">In hours.</param>
    public static BigInteger GetCurrentCollectableAmount(BrisquellEntity camp, double time) =>
        BigInteger.Min(
            camp.brisquellCampIncome.Value.Multiply(time),
            camp.brisquellCampIncomeCap.Value
        );

    /// <summary>What all camps make in that time.</summary>
    /// <param name="time">In hours.</param>
    public static BigInteger GetCurrentCollectableAmount(Contexts contexts, double time)
    {
        BigInteger coins = 0;
        foreach (var camp in contexts.brisquell.GetGroup(BrisquellMatcher.BrisquellCampIncome))
            coins += GetCurrentCollectableAmount(camp, time);
        return coins;
    }

    /// <summary>What the player would get now.</summary>
    public static BigInteger GetCurrentCollectableAmount(Contexts contexts) =>
        IsCampCollectionAvailable(contexts)
            ? GetCurrentCollectableAmount(
                contexts,
                Math.Min(Elapsed(contexts), Configs.Brisquell.CampCollectDurationSeconds)
                    / SecondsPerHour
            )
            : 0;

    public static bool IsCampCollectionAvailable(Contexts contexts) => SecondsLeft(contexts) <= 0;

    /// <summary>Until the camps can be emptied again.</summary>
    public static long SecondsLeft(Contexts contexts) =>
        Configs.Brisquell.CampCollectCooldownSeconds - Elapsed(contexts);

    /// <summary>They hold all that they can: nothing more comes until they are emptied.</summary>
    public static bool IsCampCollectionMaxedOut(Contexts contexts) =>
        Elapsed(contexts) >= Configs.Brisquell.CampCollectDurationSeconds;

    /// <summary>How full they are, from 0 to 1.</summary>
    public static float FillOf(Contexts contexts) =>
        Math.Clamp(Elapsed(contexts) / (float)Configs.Brisquell.CampCollectDurationSeconds, 0, 1);

    static long Elapsed(Contexts contexts) =>
        contexts.TotalSeconds - contexts.brisquell.brisquellCampLastCollected.Value;

    /// <summary>"2.1/min"</summary>
    public static string FormatIncome(double incomeInHours) =>
        ConversionUtils.ToAA(incomeInHours / 60) + "/min";
}
