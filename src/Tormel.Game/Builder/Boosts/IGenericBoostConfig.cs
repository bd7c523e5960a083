namespace Tormel.Game.Builder.Boosts;

/// <summary>One of the helpers that take turns: what it costs, when it is offered and what it does.</summary>
public interface IGenericBoostConfig
{
    /// <summary>Also names it in saved keys and events.</summary>
    string Id { get; }

    /// <summary>First level of the builder that has it.</summary>
    int UnlockLevel { get; }

    /// <summary>In gems.</summary>
    int Cost { get; }

    /// <summary>0 = it works once.</summary>
    int DurationSeconds { get; }
    string TitleLoca { get; }
    string OfferPopupBanner { get; }

    /// <summary>What brings the next offer nearer.</summary>
    Matcher<BrisquellEntity> OfferTriggerMatcher { get; }

    /// <summary>It must happen so often before the first offer, then before each further one.</summary>
    int TriggerCountForOfferInitial { get; }
    int TriggerCountForOffer { get; }

    bool OfferTriggerFilter(BrisquellEntity entity);

    /// <summary>What it does, in the player's language.</summary>
    string GetDescription();

    /// <summary>It would do something now.</summary>
    bool Available(Contexts contexts);

    /// <summary>What comes at once, besides its time.</summary>
    void Activate(Contexts contexts);
}
