using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Objects;
using Tormel.Game.Builder.Upgrades;

namespace Tormel.Game.Builder.Experts;

/// <summary>Experts that the player has, and what those at work do now and then.</summary>
public static class ExpertService
{
    static List<ExpertRoasterData> Working(Contexts contexts) =>
        contexts.brisquell.expertRoaster.Value;

    static List<ExpertRoasterData> Resting(Contexts contexts) =>
        contexts.brisquell.expertCollection.Value;

    /// <summary>The expert whom a thing on the board turns out to be; none as a rule.</summary>
    public static List<ExpertRoasterData> CreateExpertRoasterObject(
        Contexts contexts,
        string objectId
    ) =>
        Configs.BrisquellExperts.ExpertIds.Contains(objectId)
            ? [Hire(contexts, objectId, ExpertSkillService.GetSkillData(1))]
            : [];

    /// <summary>One expert for each entry, such as "expert-rare".</summary>
    public static List<ExpertRoasterData> CreateExpertRoasterObject(
        Contexts contexts,
        IEnumerable<string> lootData
    ) =>
        [
            .. lootData.Select(entry =>
                Hire(contexts, DrawId(-1), ExpertSkillService.GetSkillData(GetSkillCount(entry)))
            ),
        ];

    /// <summary>One with so many skills. An index below 0 leaves it to chance.</summary>
    public static List<ExpertRoasterData> CreateExpertRoasterObject(
        Contexts contexts,
        int skillCount,
        int forcedIndex,
        int forcedSkillConditionIndex
    ) =>
        [
            Hire(
                contexts,
                DrawId(forcedIndex),
                ExpertSkillService.GetSkillData(skillCount, forcedSkillConditionIndex)
            ),
        ];

    internal static string DrawId(int forcedIndex)
    {
        var ids = Configs.BrisquellExperts.ExpertIds;
        return ids[forcedIndex >= 0 ? forcedIndex : RandomService.Game.Int(0, ids.Count)];
    }

    static ExpertRoasterData Hire(
        Contexts contexts,
        string id,
        IReadOnlyList<ExpertSkillData> skills
    )
    {
        var expert = new ExpertRoasterData(id, skills);
        UpdateRoaster(contexts, expert);
        return expert;
    }

    /// <summary>A new expert begins to work where there is a place for him.</summary>
    public static void UpdateRoaster(Contexts contexts, ExpertRoasterData expertRoasterObject)
    {
        if (GetEmptyIndex(contexts) is >= 0 and var place)
            Working(contexts)[place] = expertRoasterObject;
        else
            Resting(contexts).Add(expertRoasterObject);
        Changed(contexts);
    }

    public static int GetSkillCount(string objectId) =>
        objectId.Contains("rare", StringComparison.Ordinal) ? 2
        : objectId.Contains("epic", StringComparison.Ordinal) ? 3
        : 1;

    /// <summary>The first free place, or -1.</summary>
    public static int GetEmptyIndex(Contexts contexts) =>
        Working(contexts).FindIndex(static expert => expert.IsNone);

    /// <summary>Whoever has worked there takes the place of the newcomer.</summary>
    public static void AssignExpertToRoasterFromCollection(
        Contexts contexts,
        int collectionIndex,
        int roasterIndex
    )
    {
        var before = Working(contexts)[roasterIndex];
        Working(contexts)[roasterIndex] = Resting(contexts)[collectionIndex];
        if (before.IsNone)
            Resting(contexts).RemoveAt(collectionIndex);
        else
            Resting(contexts)[collectionIndex] = before;
        Changed(contexts);
    }

    public static void UnassignExpertFromRoaster(Contexts contexts, int index)
    {
        Resting(contexts).Add(Working(contexts)[index]);
        Working(contexts)[index] = ExpertRoasterData.None;
        Changed(contexts);
    }

    static void Changed(Contexts contexts)
    {
        contexts.brisquell.ReplaceExpertRoaster(Working(contexts));
        contexts.brisquell.ReplaceExpertCollection(Resting(contexts));
    }

    public static bool IsSkillConditionMet(
        Contexts contexts,
        string conditionId,
        int targetAmount
    ) =>
        conditionId.Length == 0
        || Working(contexts).Count(expert => expert.ExpertId == conditionId) >= targetAmount;

    /// <summary>All who work and can do it, together.</summary>
    static float Total(Contexts contexts, ExpertSkillType skill)
    {
        var total = 0f;
        if (contexts.brisquell.hasExpertRoaster)
            foreach (var expert in Working(contexts))
            foreach (var data in expert.ExpertSkillData)
                if (
                    data.SkillType == skill
                    && IsSkillConditionMet(
                        contexts,
                        data.SkillConditionData.Id,
                        data.SkillConditionData.Amount
                    )
                )
                    total += data.Chance;
        return total;
    }

    static bool Succeeds(Contexts contexts, ExpertSkillType skill) =>
        Total(contexts, skill) is > 0 and var chance && RandomService.Game.Bool(chance);

    public static void TryDoubleStack(Contexts contexts, int maxStack, ref int jointStack)
    {
        if (
            jointStack < maxStack
            && Succeeds(contexts, ExpertSkillType.ChanceToDoubleStackItemsOnMerge)
        )
            jointStack++;
    }

    public static void TryInstantStack(Contexts contexts, int maxStack, ref int jointStack)
    {
        if (Succeeds(contexts, ExpertSkillType.ChanceToInstantLevelUpItemsOnStack))
            jointStack = maxStack;
    }

    public static bool TryGetHigherLevelSpawn(
        Contexts contexts,
        BoardObjectConfig spawner,
        BoardObjectConfig spawnedObject,
        out BoardObjectConfig chosenObject
    )
    {
        chosenObject = spawnedObject;
        return spawner.Type == "crate"
            && Succeeds(contexts, ExpertSkillType.ChanceToSpawnHigherLevelItem)
            && WarehouseService.TryClimb(contexts, ref chosenObject, level: 2);
    }

    public static void TryIncreaseEvolutionXpMultiplierChance(
        Contexts contexts,
        ref float chance
    ) => chance += Total(contexts, ExpertSkillType.ChanceToDoubleXpFromMerges);

    /// <summary>Buildings earn more.</summary>
    public static void TryApplySoftCurrencyMultiplier(Contexts contexts, ref float multiplier) =>
        multiplier += Total(contexts, ExpertSkillType.IncreaseGoldProfitFromHouses);

    /// <summary>Helps a boost that makes copies of the thing.</summary>
    public static void TrySpawnFreeDupe(Contexts contexts, string objectId, Vector2Int position)
    {
        if (
            TemporaryUpgradesService.FreeDupeChanceOf(contexts, objectId) > 0
            && Succeeds(contexts, ExpertSkillType.ChanceToDuplicateItemsOnMerge)
        )
            TemporaryUpgradesService.SpawnCopy(contexts, objectId, position);
    }

    /// <summary>A new thing of the journal can be an expert, who then introduces himself.</summary>
    public static void OpenDiscovery(Contexts contexts, string objectId)
    {
        if (Configs.BrisquellExperts.ExpertsEnabled)
            Introduce(contexts, CreateExpertRoasterObject(contexts, objectId));
    }

    public static void Introduce(Contexts contexts, List<ExpertRoasterData> experts)
    {
        if (experts.Count > 0)
            contexts
                .brisquell.Open<ExpertDiscoveryPopup>(ModalCategory.ModalPopup)
                .AddExpertLoot(experts);
    }
}
