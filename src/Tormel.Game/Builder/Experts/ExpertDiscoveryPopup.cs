using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Experts;

/// <summary>New experts introduce themselves, one after the other.</summary>
[ViewAsset("ExpertDiscoveryPopup")]
public sealed class ExpertDiscoveryPopup : SimplePopup
{
    protected override void Build()
    {
        var loot = this.BuilderEntity().expertLoot.Value;
        var expert = loot[^1];
        var name = ExpertCard.NameOf(Contexts, expert.ExpertId);
        Sounds.Play(Configs.BrisquellEffects.ExpertDiscoveredAudio);
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
        Contexts.brisquell.CreateEntity().AddRequestUiEffect(UiEffectType.ExpertDiscovered);
        Tracking.Instance.TrackDiscoverWorker(expert.ExpertId);
        Figure("builder/" + expert.ExpertId, 600);
        Add(
            Kit.Title(name),
            Kit.Well(ExpertCard.SkillsOf(Contexts, expert).Growing()),
            MainAnswer(
                Localization.KeyBuilderExpertWelcome,
                // Whoever came with him is next.
                () => ExpertService.Introduce(Contexts, [.. loot.SkipLast(1)])
            )
        );
    }
}
