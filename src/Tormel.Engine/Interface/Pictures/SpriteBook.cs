using SkiaSharp;
using Tormel.Engine.Assets;

namespace Tormel.Engine.Interface.Pictures;

/// <summary>All icons and pictures by name. Files below `content/pictures` are found by themselves.</summary>
public sealed class SpriteBook(Content content)
{
    readonly Dictionary<string, Sprite?> sprites = [];

    /// <summary>A name has got another picture: the renderer has finished one, or the theme changed.</summary>
    public event Action<string>? Changed;

    public void Add(string name, Sprite sprite)
    {
        sprites[name] = sprite;
        Changed?.Invoke(name);
    }

    public void Add(string name, SKImage image) => Add(name, new ImageSprite(image));

    /// <summary>Null while nobody has made a picture of that name.</summary>
    public Sprite? Find(string name)
    {
        if (name.Length == 0)
            return null;
        if (!sprites.TryGetValue(name, out var sprite))
            sprites[name] = sprite = Load($"pictures/{name}.png");
        return sprite;
    }

    ImageSprite? Load(string path)
    {
        if (!content.Exists(path))
            return null;
        using var data = SKData.CreateCopy(content.ReadBytes(path));
        return SKImage.FromEncodedData(data) is { } image ? new ImageSprite(image) : null;
    }
}
