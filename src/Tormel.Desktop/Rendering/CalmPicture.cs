namespace Tormel.Desktop.Rendering;

/// <summary>
/// A picture of all that stands still in a scene. Whatever moves or takes on other colours is drawn over it, as long as
/// nothing leaves its place in the picture.
/// </summary>
sealed class CalmPicture : IDisposable
{
    /// <summary>For so many drawings a model that has changed counts as moving.</summary>
    const int Patience = 20;

    /// <summary>With more models that have come to rest on top, a new picture is cheaper.</summary>
    const int MostOnTop = 12;

    readonly Dictionary<InstanceGroup, Model> models = [];
    PictureTarget? picture;
    int drawings;
    int surroundings;
    int drawnWith;

    /// <summary>It has to be drawn over the picture. Clear things come last in any case.</summary>
    public bool IsOnTop(InstanceGroup group) =>
        group.IsTranslucent || models[group] is var model && model.Look != model.DrawnLook;

    /// <summary>Fills a picture with the calm part of it; false when that isn't worth it.</summary>
    /// <param name="around">Changes with everything else that the picture depends on: view and shadows.</param>
    /// <param name="quality">The same for how well it is drawn.</param>
    /// <param name="draw">Draws the models for which <see cref="IsOnTop"/> doesn't hold.</param>
    public bool CopyTo(
        PictureTarget target,
        FrameInstances instances,
        int around,
        int quality,
        Action<PictureTarget> draw
    )
    {
        drawings++;
        var isSteady = around == surroundings;
        surroundings = around;
        var isTrue = Look(instances) && drawnWith == HashCode.Combine(around, quality);
        if (!isTrue && !isSteady)
            return false;
        if (!isTrue)
        {
            if (picture?.Width != target.Width || picture.Height != target.Height)
            {
                picture?.Dispose();
                picture = new(target.Width, target.Height);
            }
            foreach (var (group, model) in models)
                (model.DrawnLook, model.DrawnShape) =
                    group.Count > 0 && Rests(model) ? (model.Look, model.Shape) : (0, 0);
            draw(picture);
            drawnWith = HashCode.Combine(around, quality);
        }
        picture!.CopyTo(target);
        return true;
    }

    public void Dispose() => picture?.Dispose();

    bool Rests(Model model) => drawings - model.Changed >= Patience;

    /// <summary>Notes what has changed; false when the picture shows something where it no longer is.</summary>
    bool Look(FrameInstances instances)
    {
        var isTrue = true;
        var onTop = 0;
        foreach (var group in instances.Groups)
        {
            var look = group.Look;
            if (!models.TryGetValue(group, out var model))
                models[group] = model = new() { Look = look, Changed = -Patience };
            else if (model.Look != look)
                (model.Look, model.Changed) = (look, drawings);
            model.Shape = group.Shape;
            isTrue &= model.DrawnShape == 0 || model.DrawnShape == model.Shape;
            if (group.Count > 0 && model.Look != model.DrawnLook && Rests(model))
                onTop++;
        }
        return isTrue && onTop <= MostOnTop;
    }

    sealed class Model
    {
        public int Look;
        public int Shape;
        public int Changed;
        public int DrawnLook;
        public int DrawnShape;
    }
}
