using Tormel.Game.Base.Boosts;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Boosts;

/// <summary>Workers, full steam, a sack of coins: help for a while or at once, for a short break, a ticket or gems.</summary>
public class Helper
{
    TimedBoost? boost;
    TimedBoost? rest;

    /// <summary>In the event log, and where it is named in data.</summary>
    public required string Id { get; init; }

    /// <summary>The saved key of the time that it has left.</summary>
    public required string SavedKey { get; init; }
    public required string Popup { get; init; }
    public required string Picture { get; init; }
    public required string Title { get; init; }

    /// <summary>What it does, in the player's language.</summary>
    public required Func<string> Text { get; init; }

    /// <summary>On the button that brings it.</summary>
    public string Call { get; init; } = Localization.KeyStoreOfferPopupOfferButton;

    /// <summary>The place of the break that pays for it.</summary>
    public required string AdLocation { get; init; }

    /// <summary>In gems.</summary>
    public required int Price { get; init; }

    /// <summary>0 = it works at once.</summary>
    public required int Seconds { get; init; }

    /// <summary>From one call to the next; 0 = it comes, and stays longer, as often as it is asked.</summary>
    public int RestSeconds { get; init; }

    /// <summary>The player has come so far, and can use it.</summary>
    public required Func<bool> IsOpen { get; init; }

    /// <summary>It costs nothing this time.</summary>
    public Func<bool> IsFree { get; init; } = static () => false;

    /// <summary>A break is always possible; gems are only for who has no ticket.</summary>
    public bool AlwaysOffersBreak { get; init; }

    /// <summary>No more breaks are watched for it once so many seconds were granted.</summary>
    public int MostSeconds { get; init; } = int.MaxValue;

    /// <summary>Something that comes with each grant, besides its time.</summary>
    public Action? Granted { get; init; }

    /// <summary>Its time goes by while the player plays, and by the clock in between.</summary>
    public TimedBoost Boost =>
        boost ??= new(SavedKey, static () => Contexts.sharedInstance.TotalSeconds);

    /// <summary>How often it was offered in this visit, by itself or because the player asked.</summary>
    public int Offers { get; private set; }

    public bool IsRunning => Boost.IsRunning;

    /// <summary>Until it can be called again.</summary>
    public TimedBoost Rest =>
        rest ??= new(SavedKey + ".Rest", static () => Contexts.sharedInstance.TotalSeconds);

    public bool CanBeCalled => IsOpen() && !Rest.IsRunning;

    /// <summary>"Back in 39m 12s".</summary>
    public string BackIn =>
        Localization.Current.BuilderHelpersBack(
            TimeText.Countdown(TimeSpan.FromSeconds(Rest.Remaining))
        );

    /// <summary>The post office lets helpers stay longer.</summary>
    public void Grant()
    {
        var builder = Contexts.sharedInstance.brisquell;
        var times = builder.hasBoostDurationMultiplier ? builder.boostDurationMultiplier.Value : 1;
        if (Seconds > 0)
            Boost.Grant((int)MathF.Round(Seconds * times));
        if (RestSeconds > 0)
            Rest.Grant(RestSeconds);
        Granted?.Invoke();
    }

    /// <param name="how">"automatic" or "manual", for the event log.</param>
    public void Offer(string how)
    {
        Offers++;
        Contexts.sharedInstance.brisquell.CreateGamePopup(Popup).AddVisualAsset($"{Id}/{how}");
    }
}
