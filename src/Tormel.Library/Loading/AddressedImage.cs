/*
 * Switches between a loader element and a picture around a load by reference. Load shows the
 * loader, then AssetsLoaderService calls OnImageLoaded with the loaded name or the fallback, which
 * hides the loader and sets the sprite. The service hands out finished tasks, so this is done
 * before Load returns. Either element may be missing.
 */
using Tormel.Engine.Assets;
using Tormel.Engine.Interface.Pictures;

namespace Tormel.Library.Loading;

/// <summary>Shows a picture once it is loaded, and something that waits until then.</summary>
public sealed class AddressedImage : Behaviour
{
    public Picture? Image { get; init; }
    public Element? LoaderImage { get; init; }
    public bool AutoLoad { get; init; }

    /// <summary>Names an asset that holds the picture's name.</summary>
    public AssetReference AutoLoadRef { get; init; } = AssetReference.None;

    public void Load(AssetReference spriteRef, string? fallback = null) =>
        LoadAsync(spriteRef, fallback).FireAndForget();

    public void SetSprite(string? sprite) => OnImageLoaded(sprite);

    public void LoadingStarted() => Show(isLoading: true);

    /// <summary>
    /// Null empties the sprite, yet the picture still becomes active.
    /// </summary>
    public void OnImageLoaded(string? sprite)
    {
        Show(isLoading: false);
        if (Image != null)
            Image.Sprite = sprite ?? "";
    }

    protected override void OnCreate()
    {
        if (LoaderImage != null)
            LoaderImage.Active = false;
        if (AutoLoad)
            Load(AutoLoadRef);
    }

    async Task LoadAsync(AssetReference spriteRef, string? fallback)
    {
        LoadingStarted();
        // The callback has set the sprite by now; the result only tells whether to log a failure.
        var sprite = await AssetsLoaderService.TryLoadAssetAsync(
            spriteRef,
            OnImageLoaded,
            fallback
        );
        if (sprite == null)
            Log.Error("Couldn't load sprite, no fallback available");
    }

    void Show(bool isLoading)
    {
        if (LoaderImage != null)
            LoaderImage.Active = isLoading;
        if (Image != null)
            Image.Active = !isLoading;
    }
}
