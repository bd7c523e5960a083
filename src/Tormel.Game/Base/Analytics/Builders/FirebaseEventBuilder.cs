/*
 * Collects named or numbered parameters and passes them to the analytics proxy as one event. The
 * pool calls InitializeBuilder when it hands a builder out, which puts the event's index in first.
 * Setters then fill the dictionary, and at delivery ValidateBuilder decides whether the event goes
 * out. ResetBuilder empties everything for the next use.
 */
namespace Tormel.Game.Base.Analytics.Builders;

/// <summary>An event for the event log.</summary>
public sealed class FirebaseEventBuilder(IFirebaseAnalyticsProxy analytics, Func<int> nextIndex)
    : EventBuilderBase<FirebaseEventBuilder>
{
    const string Version = "version";
    const string Key = "key";
    const string Step = "step";

    /// <summary>
    /// Keeps the order in which names were first added; a second value for a name takes the place
    /// of the first.
    /// </summary>
    readonly OrderedDictionary<string, CorvaneParameter> parameters = [];
    int genericParameters;
    bool isGeneric;

    /// <summary>The last of two with one name counts.</summary>
    public FirebaseEventBuilder AddParameter(CorvaneParameter value)
    {
        // Only parameters added after SetIsGeneric(true) are numbered; earlier ones keep their
        // names.
        if (isGeneric)
            return AddGeneric(value);
        parameters[value.ParameterName] = value;
        return this;
    }

    /// <summary>Named by its place: "arg0", "arg1" and so on.</summary>
    public FirebaseEventBuilder AddGeneric(CorvaneParameter value)
    {
        // The count only goes up: if "arg0" is removed after two values, the next one is still
        // "arg2".
        var name = $"arg{genericParameters++}";
        parameters[name] = value.ValueType switch
        {
            ParameterDataType.Long => new(name, value.LongValue),
            ParameterDataType.Double => new(name, value.DoubleValue),
            _ => new(name, value.StringValue),
        };
        return this;
    }

    public FirebaseEventBuilder RemoveParameter(string name)
    {
        parameters.Remove(name);
        return this;
    }

    public FirebaseEventBuilder SetVersion(int version) => Set((Version, version));

    public FirebaseEventBuilder SetKey(string key) => Set((Key, key));

    public FirebaseEventBuilder SetStep(string step) => Set((Step, step));

    /// <summary>One of the general form: a key, a step and values without names.</summary>
    public FirebaseEventBuilder SetIsGeneric(bool value)
    {
        isGeneric = value;
        return this;
    }

    public override string ToString() => $"{EventName} {string.Join(' ', parameters.Values)}";

    /// <summary>They are numbered as they are begun, not as they are sent.</summary>
    protected override void InitializeBuilder() => Set(("event_index", nextIndex()));

    protected override bool ValidateBuilder()
    {
        if (!base.ValidateBuilder())
            return false;
        // Key and step are found by name here, which works because their setters go through Set
        // and not through AddParameter.
        if (isGeneric && !(parameters.ContainsKey(Key) && parameters.ContainsKey(Step)))
        {
            Log.Error(
                "Event Builder Validation Warning. Event is marked as generic, but does not have Step and Key specified."
            );
            return false;
        }
        // A missing version only leaves a warning, while a missing key or step above stops the
        // event.
        if (!parameters.ContainsKey(Version))
            Log.Warn(
                "Event Builder Validation Warning. This event has no specified Version, this may not be intended behaviour."
            );
        return true;
    }

    /// <summary>
    /// The values are copied into a new collection, so the reset that follows can clear the
    /// dictionary in place.
    /// </summary>
    protected override void Deliver() => analytics.LogEvent(EventName, [.. parameters.Values]);

    protected override void ResetBuilder()
    {
        base.ResetBuilder();
        parameters.Clear();
        (isGeneric, genericParameters) = (false, 0);
    }

    /// <summary>
    /// Stores under the parameter's own name even in generic form, so version, key, step and index
    /// never become "arg" values.
    /// </summary>
    FirebaseEventBuilder Set(CorvaneParameter value)
    {
        parameters[value.ParameterName] = value;
        return this;
    }
}
