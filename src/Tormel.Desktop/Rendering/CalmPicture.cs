namespace Tormel.Desktop.Rendering;

/// <summary>
/// A picture of all that stands still in a scene. While little else moves, only that has to be drawn over it.
/// </summary>
sealed class CalmPicture : IDisposable
{
    /// <summary>For so many drawings a model that has changed counts as moving.</summary>
    const int Patience = 20;

    readonly Dictionary<InstanceGroup, (int Look, int Changed)> looks = [];
    PictureTarget? picture;
    int drawings;
    int calm;
    int drawn;

    /// <summary>It has to be drawn over the calm ones. Clear things come last in any case.</summary>
    public bool Moves(InstanceGroup group) =>
        group.IsTranslucent || drawings - looks[group].Changed < Patience;

    /// <summary>Fills a picture with the calm part of it; false when that isn't worth it yet.</summary>
    /// <param name="surroundings">Changes with everything else that the picture depends on: view, light, quality.</param>
    /// <param name="draw">Draws the models for which <see cref="Moves"/> doesn't hold.</param>
    public bool CopyTo(
        PictureTarget target,
        FrameInstances instances,
        int surroundings,
        Action<PictureTarget> draw
    )
    {
        drawings++;
        var look = new HashCode();
        look.Add(surroundings);
        foreach (var group in instances.Groups)
        {
            var now = group.Look;
            if (!looks.TryGetValue(group, out var last) || last.Look != now)
                looks[group] = last = (now, last.Changed == 0 ? -Patience : drawings);
            if (!Moves(group))
                look.Add(last.Look);
        }
        var before = calm;
        calm = look.ToHashCode();
        if (calm != before)
            return false;
        if (picture?.Width != target.Width || picture.Height != target.Height)
        {
            picture?.Dispose();
            picture = new(target.Width, target.Height);
            drawn = 0;
        }
        if (drawn != calm)
            draw(picture);
        drawn = calm;
        picture.CopyTo(target);
        return true;
    }

    public void Dispose() => picture?.Dispose();
}
