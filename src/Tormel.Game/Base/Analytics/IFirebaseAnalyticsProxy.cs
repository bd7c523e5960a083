namespace Tormel.Game.Base.Analytics;

/// <summary>Where events and user properties end up.</summary>
public interface IFirebaseAnalyticsProxy
{
    void LogEvent(string name, IReadOnlyList<CorvaneParameter> parameters);

    void SetUserProperty(string name, string value);
}
