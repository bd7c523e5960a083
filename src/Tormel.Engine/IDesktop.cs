namespace Tormel.Engine;

/// <summary>What the game asks of the system around it.</summary>
public interface IDesktop
{
    /// <summary>The computer is in some network.</summary>
    bool HasNetwork { get; }

    /// <summary>Puts a text where the player can paste it from.</summary>
    void Copy(string text);

    /// <summary>Opens a web page in the player's browser.</summary>
    void OpenPage(Uri page);
}

public sealed class NoDesktop : IDesktop
{
    public bool HasNetwork => false;

    public void Copy(string text) { }

    public void OpenPage(Uri page) { }
}
