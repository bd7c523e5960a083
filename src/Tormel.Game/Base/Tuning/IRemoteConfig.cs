namespace Tormel.Game.Base.Tuning;

/// <summary>A tuning record with values that can be changed from outside.</summary>
public interface IRemoteConfig
{
    /// <summary>Reads the remote values again; what is absent or doesn't parse stays as it is.</summary>
    void Update();
}
