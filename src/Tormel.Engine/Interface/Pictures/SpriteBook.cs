using SkiaSharp;
using Tormel.Engine.Assets;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Pictures;

/// <summary>
/// All icons and pictures by name. Files in `content/icons` and `content/pictures` are found by themselves.
/// </summary>
public sealed class SpriteBook(Content content)
{
    readonly Dictionary<string, Sprite> added = [];
    readonly Dictionary<string, Sprite?> loaded = [];
    readonly Dictionary<string, Func<SceneTree>> models = [];
    readonly Dictionary<string, Func<Sprite>> drawings = [];
    Action<string>? missing;

    /// <summary>A name has got another picture, for example because the renderer has finished one.</summary>
    public event Action<string>? Changed;

    /// <summary>
    /// Somebody asked for a name that has no picture yet. Heard once for each name; who comes later hears of the earlier
    /// ones at once.
    /// </summary>
    public event Action<string>? Missing
    {
        add
        {
            missing += value;
            foreach (var (name, sprite) in loaded.ToArray())
                if (sprite == null && !added.ContainsKey(name))
                    value?.Invoke(name);
        }
        remove => missing -= value;
    }

    /// <summary>Files in a folder of this name go before the others: "dark" has pictures for the dark theme.</summary>
    public string Variant
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            loaded.Clear();
        }
    } = "";

    public void Add(string name, Sprite sprite)
    {
        added[name] = sprite;
        Changed?.Invoke(name);
    }

    public void Add(string name, SKImage image) => Add(name, new ImageSprite(image));

    /// <summary>Lets the renderer photograph these models when somebody first looks for the name.</summary>
    public void Photograph(string name, Func<SceneTree> build) => models[name] = build;

    /// <summary>Has a sprite made when somebody first looks for the name.</summary>
    public void Draw(string name, Func<Sprite> make) => drawings[name] = make;

    /// <summary>What the photograph of that name shows; null when there is to be none.</summary>
    public Func<SceneTree>? ModelsOf(string name) => models.GetValueOrDefault(name);

    /// <summary>Null while nobody has made a picture of that name.</summary>
    public Sprite? Find(string name)
    {
        if (added.TryGetValue(name, out var sprite) || name.Length == 0)
            return sprite;
        if (loaded.TryGetValue(name, out var found))
            return found;
        loaded[name] = found = drawings.TryGetValue(name, out var make)
            ? make()
            : (Variant.Length > 0 ? Load($"{Variant}/{name}") : null) ?? Load(name);
        if (found == null)
            missing?.Invoke(name);
        return found;
    }

    /// <summary>Somebody makes pictures, and hasn't finished this one.</summary>
    public bool IsComing(string name) => missing != null && Find(name) == null;

    /// <summary>A damaged file is told in the log and counts as missing: the game can be played without it.</summary>
    Sprite? Load(string name)
    {
        var (icon, picture) = ($"icons/{name}.svg", $"pictures/{name}.png");
        try
        {
            return content.Exists(icon) ? SvgReader.Read(icon, content.ReadText(icon))
                : content.Exists(picture) ? ReadPicture(picture)
                : null;
        }
        catch (ContentException mistake)
        {
            Log.Exception(mistake);
            return null;
        }
    }

    ImageSprite ReadPicture(string path)
    {
        using var data = SKData.CreateCopy(content.ReadBytes(path));
        return new(
            SKImage.FromEncodedData(data)
                ?? throw new ContentException(path, "this picture is damaged.")
        );
    }
}
