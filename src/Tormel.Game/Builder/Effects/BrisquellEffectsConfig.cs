namespace Tormel.Game.Builder.Effects;

/// <summary>Sounds, pictures and short waits of the builder. Times are in seconds.</summary>
[Config("BrisquellEffects")]
public interface IBrisquellEffectsConfig
{
    /// <summary>From the last piece of a board to its celebration.</summary>
    float BoardCompleteDelay { get; }
    Sound BoardCompletedSFX { get; }

    /// <summary>A world opens on the map.</summary>
    Sound BoardUnlockedSFX { get; }

    /// <summary>Shown when something was paid for.</summary>
    string? PremiumUnlockEffect { get; }
    Sound BoardObjectPickAudio { get; }
    Sound BoardObjectEvolutionAudio { get; }
    Sound BoardObjectDropAudio { get; }

    /// <summary>The crate button.</summary>
    Sound RedButtonPressAudio { get; }
    float DiscoveryPopupDelay { get; }
    Sound DiscoveryJournalObjectSelectAudio { get; }
    Sound ExpertDiscoveredAudio { get; }
    Sound IdleUiOpenAudio { get; }
    Sound IdleUpgradeAudio { get; }
    string IdleCollectEffect { get; }

    /// <summary>Until a held thing is tapped again by itself.</summary>
    float InitialTapAndHoldDelay { get; }

    /// <summary>From then on.</summary>
    float TapAndHoldInterval { get; }
    Sound StoreItemSelectAudio { get; }

    /// <summary>Without effect: buttons move as everywhere in the game.</summary>
    string DefaultButtonAnimation { get; }

    Sound UnlockAudio { get; }

    /// <summary>Icons of the boosts in the store.</summary>
    string DoubleStackSprite { get; }
    string FreeDupeSprite { get; }
    string XpMultiplierSprite { get; }
    string CoinMultiplierSprite { get; }
    string SpawnChanceSprite { get; }
    Sound LevelUpAudio { get; }

    /// <summary>A closed area opens.</summary>
    Sound CloudUnlockAudio { get; }

    /// <summary>The new level has flown to its place.</summary>
    Sound TriggerAudio { get; }
    Sound WooshAudio { get; }
    Sound VineHitAudio { get; }

    /// <summary>Shows which tiles wear a vine down.</summary>
    string VineNeighborVFX { get; }
    Sound PlatformBuildAudio { get; }
    Sound PlatformTapAudio { get; }
    string PlatformBuiltEffect { get; }

    /// <summary>Without effect: all water moves alike.</summary>
    IReadOnlyList<WaterAnimationMaterialConfig> WaterAnimationMaterialConfigs { get; }

    /// <summary>How far water has moved sideways, by the share of its way there and back.</summary>
    Vector2[] WaterOffsetXCurve { get; }

    /// <summary>The same up and down.</summary>
    Vector2[] WaterOffsetYCurve { get; }

    /// <summary>Of one way.</summary>
    float WaterAnimationDuration { get; }
}

/// <param name="Delay">Where on the curves these begin, so that not all water moves alike.</param>
public sealed record WaterAnimationMaterialConfig(IReadOnlyList<string> Materials, float Delay);
