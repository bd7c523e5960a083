namespace Tormel.Game.Builder.Boosts;

/// <summary>A boost: what it costs, when it is offered and what it does.</summary>
public interface IGenericBoostConfig
{
    /// <summary>Also names the boost in saved keys and events.</summary>
    string Id { get; }

    /// <summary>The lowest player level that has it.</summary>
    int UnlockLevel { get; }

    /// <summary>In cash.</summary>
    int Cost { get; }
    int DurationSeconds { get; }
    string TitleLoca { get; }
    AssetReference Icon { get; }
    AssetReference OfferPopupBanner { get; }
    bool ShowUiEffectOnActivation { get; }

    /// <summary>What brings the next offer nearer.</summary>
    Matcher<BrisquellEntity> OfferTriggerMatcher { get; }
    int TriggerCountForOfferInitial { get; }
    int TriggerCountForOffer { get; }
    bool TriggerOnCurrencyChange { get; }

    string GetDescription(Localization localization);
    void Activate(Contexts contexts);
    void Deactivate(Contexts contexts);
    bool Available(Contexts contexts);
    bool OfferTriggerFilter(BrisquellEntity entity);
}
