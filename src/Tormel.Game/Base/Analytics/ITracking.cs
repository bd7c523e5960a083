namespace Tormel.Game.Base.Analytics;

/// <summary>The one door to the event log. What features say before start-up has come that far waits for it.</summary>
public interface ITracking
{
    /// <summary>One event with its values, in this order, and one line in the log.</summary>
    void Track(string name, params CorvaneParameter[] values);

    /// <summary>The same for an event whose values have changed since its first version.</summary>
    void Track(int version, string name, params CorvaneParameter[] values);

    void Track(params Action<ITracking>[] actions);

    /// <summary>Sets what all later events tell of the player; only the last value of a name counts.</summary>
    void SetFirebaseUserProperty(string name, string property);

    /// <summary>Logs an event at once, even before start-up has come that far.</summary>
    void LogFirebaseEvent(int version, string name, params CorvaneParameter[] parameters);
}
