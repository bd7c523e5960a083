using System.Reflection;

namespace Tormel.Game.Base.Tuning;

/// <summary>
/// A value that may stand in another record, so that both change together, also from outside. A tuning file has the
/// value itself or says where it stands: { "RcValueName": "LivesOnMainTrack_MaxLives" }.
/// </summary>
/// <param name="RcValueName">Module and property, joined by "_"; nothing when the constant counts.</param>
public sealed record RcValueReference<T>(T ConstantValue, string? RcValueName = null)
{
    public bool UseRcValue => RcValueName != null;

    public T Value => RcValueName == null ? ConstantValue : GetRcValue(RcValueName);

    public static implicit operator T(RcValueReference<T> reference) => reference.Value;

    public override string ToString() => $"{Value}";

    /// <summary>A place that doesn't exist is told in the log and reads as nothing.</summary>
    static T GetRcValue(string name)
    {
        if (name == "")
            return default!;
        try
        {
            if (name.Split('_') is not [var module, var property, ..])
                throw new FormatException("It needs a module and a property.");
            var record = ConfigCatalog.Instance.GetConfigByClassName($"Scriptable{module}Config")
                ?? ConfigCatalog.Instance.GetConfigByClassName($"Preset{module}Config")
                ?? throw new KeyNotFoundException($"There is no record {module}.");
            var value = record.GetType().GetProperty(property)
                ?? throw new MissingMemberException(module, property);
            return (T)value.GetValue(record)!;
        }
        catch (Exception error)
            when (error
                    is FormatException
                        or KeyNotFoundException
                        or MissingMemberException
                        or InvalidCastException
                        or TargetInvocationException
            )
        {
            Log.Error($"Error fetching Rc Value: '{name}'. {error.Message}");
            return default!;
        }
    }
}
