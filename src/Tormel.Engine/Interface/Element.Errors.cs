using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface;

// A mistake in one element costs that element alone: what is around it is seated and drawn.
public partial class Element
{
    bool hasFailed;

    /// <summary>Tells of its first mistake; others may only follow from it, and some come back in every frame.</summary>
    void Report(Exception error)
    {
        if (hasFailed)
            return;
        hasFailed = true;
        var message = $"The element {Path} ({GetType().Name}) fails: {error.Message}";
        Host.Current.Settings.OnError(new InvalidOperationException(message, error));
    }

    /// <summary>Its name after those of all that it is in.</summary>
    string Path
    {
        get
        {
            var path = Name;
            for (Node? above = Parent; above != null; above = above.Parent)
                path = $"{above.Name} > {path}";
            return path;
        }
    }
}
