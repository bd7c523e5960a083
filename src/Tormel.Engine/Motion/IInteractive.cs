namespace Tormel.Engine.Motion;

/// <summary>Something that can be kept from presses.</summary>
public interface IInteractive
{
    bool IsInteractive { get; set; }
}
