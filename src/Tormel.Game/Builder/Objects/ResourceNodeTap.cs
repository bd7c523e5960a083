/*
 * Turns a tap on a resource node into a single drop. Tap leaves premium and IAP crates to
 * SpecialCrates, which may also step in for other nodes; otherwise Drop reads the loot entry at
 * the node's index. An entry that is a known object id goes to DropObject, anything else to
 * DropCurrency. Both call TakeOne only after their checks have passed.
 */
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Experts;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Journal;
using Tormel.Game.Builder.Upgrades;

namespace Tormel.Game.Builder.Objects;

/// <summary>A crate gives one thing after another, each at a tap.</summary>
sealed class ResourceNodeTap(Contexts contexts)
{
    readonly BrisquellContext builder = contexts.brisquell;
    readonly SpecialCrates specialCrates = new(contexts);

    public void Tap(BrisquellEntity node)
    {
        if (!contexts.Allows(InputState.ResourceNodes))
            return;
        // The stack size is not looked at for these two kinds; for the others it must be above
        // zero, and TrySpawn gets the first chance.
        if (node.hasPremiumCrate || node.hasIapCrate)
            specialCrates.Open(node);
        else if (node.stackSize.Value > 0 && !specialCrates.TrySpawn(node))
            Drop(node);
    }

    void Drop(BrisquellEntity node)
    {
        var (loot, index) = (node.lootData.Value, node.lootIndex.Value);
        if (index < 0 || index >= loot.Length)
        {
            Log.Error($"{node.objectId.Value} has nothing at place {index} of {loot.Length}.");
            // An empty crate would stand there for ever.
            node.ReplaceStackSize(0);
            // The index stays as it is; the stack size of zero is enough for StackDepletedSystem
            // to take the node off the board.
            return;
        }
        var entry = loot[index];
        // This may exchange the entry, so it has to run before the lookup that decides between
        // object and currency.
        var isSpecial = TemporaryUpgradesService.TryReplaceSpawnedObject(
            contexts,
            node.objectId.Value,
            ref entry
        );
        if (builder.configMap.BoardObjectConfigs.TryGetValue(entry, out var thing))
            DropObject(node, thing, isSpecial);
        else
            DropCurrency(node, entry);
    }

    void DropObject(BrisquellEntity node, BoardObjectConfig thing, bool sparkles)
    {
        var spawner = builder.configMap.BoardObjectConfigs[node.objectId.Value];
        // The expert is asked only if the warehouse gave nothing better, so a drop is raised by
        // one of them at most. Either way it sparkles.
        if (
            WarehouseService.TryGetHigherLevelSpawn(contexts, spawner, thing, out var better)
            || ExpertService.TryGetHigherLevelSpawn(contexts, spawner, thing, out better)
        )
            (thing, sparkles) = (better, true);
        // Searched after the raise, because the better thing may have another size. Without a free
        // cell nothing is taken, and the same loot entry is up again at the next tap.
        if (
            !GridService.TryGetNearestEmptyGridPosition(
                builder,
                node.boardPosition.Value,
                thing.Size,
                out var cell
            )
        )
        {
            SpawnButtonPress.TellOfMissingSpace(contexts);
            return;
        }
        TakeOne(node);
        // Must follow TakeOne: the last drop brings the stack from 1 to 0, and a node that is
        // about to leave shows no activation.
        node.showAnimatedActivation = node.stackSize.Value > 0;
        var dropped = BoardGenerator.CreateBoardObject(contexts, thing.Id, cell)!;
        dropped.showSparkle = sparkles;
        IapCrateService.Tick(contexts, node.objectId.Value);
        DiscoveryService.TryDiscovery(contexts, thing.Id);
        TweenService.Move(
            dropped,
            node.brisquellPosition3.Value,
            dropped.brisquellPosition3.Value,
            hop: 1.1f
        );
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
    }

    /// <summary>"HardCurrency:5" needs no free cell.</summary>
    void DropCurrency(BrisquellEntity node, string entry)
    {
        // The entry is split at the colon, so "HardCurrency:5" pays 5; only a positive whole
        // number is paid out.
        if (
            entry.Split(':') is not [nameof(BrisquellCurrencyType.HardCurrency), var text]
            || !int.TryParse(text, out var amount)
            || amount <= 0
        )
            return;
        builder.ReceiveCurrency(
            BrisquellCurrencyType.HardCurrency,
            "resource_node",
            node.objectId.Value,
            amount
        );
        builder.AnimateHardCurrency(
            amount,
            BoardCamera.WorldToScreen(builder, node.brisquellPosition3.Value)
        );
        TakeOne(node);
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
    }

    /// <summary>
    /// Moves both counters together: the stack size says how many drops are left, the index which
    /// comes next. From 3 and 0 they go to 2 and 1.
    /// </summary>
    static void TakeOne(BrisquellEntity node)
    {
        node.ReplaceStackSize(node.stackSize.Value - 1);
        node.ReplaceLootIndex(node.lootIndex.Value + 1);
    }
}
