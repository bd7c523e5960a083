/*
 * Shows the contents and price of one gem crate on the board and sells it. The crate's entity id
 * arrives as text in the view's visualAsset, and Build looks the entity up. The popup can outlast
 * the crate, so Buy and OnDestroyed both check IsThere before they touch it. Payment goes through
 * IapCrateService, which opens the store when gems are short.
 */
using System.Globalization;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Crates;

/// <summary>What a crate for gems holds, and what it costs.</summary>
[ViewAsset("IapCratePopup")]
public sealed class IapCratePopup : SimplePopup
{
    BrisquellEntity? crate;
    /// <summary>
    /// Entities are pooled and reused, so the reference alone doesn't prove that this is the same
    /// crate; its creation index does.
    /// </summary>
    int life;

    protected override void Build()
    {
        crate = Contexts.brisquell.GetEntityWithEntityId(
            int.Parse(this.BuilderEntity().visualAsset.Value, CultureInfo.InvariantCulture)
        );
        // With no such entity there is nothing to show, and life is left unset; IsThere stays
        // false as crate is null.
        if (crate == null)
        {
            Close();
            return;
        }
        life = crate.creationIndex;
        var map = Contexts.brisquell.configMap;
        var config = map.BoardObjectConfigs[crate.objectId.Value];
        Figure(config.Picture, 560);
        Add(Kit.Title(config.Name));
        if (map.TryGetLootOf(config.Id, out var loot))
        {
            Put(
                Localization.KeyBuilderCrateAlways,
                loot.GuaranteedLootObjects.Select(static entry =>
                    (entry.ContainedObjectId, "x" + Kit.Grouped(entry.ContainedObjectAmount))
                )
            );
            // The drop chance is a fraction: 0.25 is shown as 25 percent.
            Put(
                Localization.KeyBuilderCrateMaybe,
                loot.ChanceLootObjects.Select(static entry =>
                    (
                        entry.GuaranteedLoot.ContainedObjectId,
                        Kit.Percent(entry.ContainedObjectDropChance * 100)
                    )
                )
            );
        }
        Add(
            Kit.Button(
                    Once(Buy),
                    UiButtonStyle.Sun,
                    Kit.Icon("gem", 88),
                    Kit.Number(Kit.Grouped(Configs.Brisquell.IapCrates.Cost))
                )
                .Sized(720, 160)
        );
        CloseButton();
    }

    void Put(string title, IEnumerable<(string Id, string Amount)> things)
    {
        var row = Kit.Row();
        row.Spacing = 30;
        foreach (var (id, amount) in things)
            row.Put(
                Kit.Column(
                    new ToyMark(Contexts.brisquell.configMap.BoardObjectConfigs[id].AssetPath, 130),
                    Kit.Text(amount, new(40, FontWeight.Black, Tones.Ink), TextAlign.Center)
                )
            );
        // A list without entries adds neither well nor caption.
        if (row.Children.Count > 0)
            Add(Kit.Well(Kit.Column(Kit.Caption(title), row)).Wide(784));
    }

    /// <summary>
    /// True while the entity is in the same life and still carries IapCrate.
    /// </summary>
    bool IsThere => crate?.IsStill(life) == true && crate.hasIapCrate;

    void Buy()
    {
        // The crate is checked first, so no gems are spent on one that has gone. The sound and
        // effect follow a paid purchase.
        if (!IsThere || !IapCrateService.TryPurchase(Contexts, crate!))
            return;
        Sounds.Play(Configs.BrisquellEffects.UnlockAudio);
        BoardEffects.Play(
            Configs.BrisquellEffects.PremiumUnlockEffect,
            crate!.brisquellPosition3.Value
        );
    }

    /// <summary>The crate goes on waiting; its time has run meanwhile.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        // Puts the crate back into ExpireSystem's group. Its end time hasn't moved, so one that
        // ran out behind the popup vanishes at the next Execute.
        if (IsThere)
            crate!.cannotExpire = false;
        base.OnDestroyed(entity);
    }
}
