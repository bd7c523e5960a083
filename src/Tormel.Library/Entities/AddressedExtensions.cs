/*
 * Instantiates the node of an asset, takes the view from it and ties that view to an entity.
 */
using Tormel.Engine.Assets;
using Tormel.Game.Base.Ui.Views;
using Tormel.Library.Loading;

namespace Tormel.Library.Entities;

/// <summary>Gives an entity a view that an asset holds.</summary>
public static class AddressedExtensions
{
    public static T CreateViewFromAssetReferenceSync<T>(AssetReference reference, GameEntity entity)
        where T : StageView
    {
        // A node without such a view throws here, before the entity is touched.
        var view = AssetsLoaderService.InstantiateAsset<Node>(reference).Get<T>()
            ?? throw new InvalidCastException($"\"{reference}\" has no {typeof(T).Name}.");
        view.Link(Contexts.sharedInstance, entity);
        entity.ReplaceView(view);
        return view;
    }

    /// <summary>
    /// The work is done before the task is returned, so failures are thrown at the call itself.
    /// </summary>
    public static Task<T> CreateViewFromAssetReferenceAsync<T>(
        AssetReference reference,
        GameEntity entity
    )
        where T : StageView =>
        Task.FromResult(CreateViewFromAssetReferenceSync<T>(reference, entity));
}
