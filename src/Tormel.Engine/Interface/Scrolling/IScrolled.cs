namespace Tormel.Engine.Interface.Scrolling;

/// <summary>Content that wants to know which part of it is in sight.</summary>
public interface IScrolled
{
    /// <summary>Its scroll view moved or has got another size.</summary>
    void OnScrolled();
}
