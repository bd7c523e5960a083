namespace Tormel.Game.Base.Ui.Views;

/// <summary>
/// Opens views: each call makes an entity that asks for one, and the view is there before the pass ends. It closes when
/// the entity is marked as destroyed.
/// <code>game.Open&lt;SettingsScreenView&gt;();</code>
/// Where the tuning says which view it is, it is opened by its name.
/// </summary>
public static class ViewGameContextExtension
{
    extension(GameContext game)
    {
        /// <summary>
        /// Opens a screen or popup. What it is to show can be put on the entity that comes back: it is built at the end of the
        /// pass.
        /// </summary>
        /// <param name="category">The stack that it joins; by itself a screen joins the screens, anything else the popups.</param>
        /// <param name="canvas">By itself that of the game, and for a popup over all popups that of the app.</param>
        public GameEntity Open<T>(
            ModalCategory? category = null,
            CanvasType? canvas = null,
            bool isPooled = false,
            TaskCompletionSource<bool>? tcs = null
        )
            where T : ModalStageView, new() =>
            game.CreateModal(
                ViewAssets.NameOf<T>(),
                canvas ?? (category == ModalCategory.ModalPopup ? CanvasType.App : CanvasType.Game),
                category
                    ?? (
                        typeof(T).IsSubclassOf(typeof(ModalUiScreen))
                            ? ModalCategory.Screen
                            : ModalCategory.Popup
                    ),
                isPooled,
                tcs
            );

        /// <summary>Shows a part of the interface that is neither a screen nor a popup: what stands around the pile.</summary>
        public GameEntity Show<T>(CanvasType canvas = CanvasType.Game, bool isPooled = false)
            where T : UiView, new() =>
            game.CreateCanvasView(new(ViewAssets.NameOf<T>(), canvas) { IsPooled = isPooled });

        public GameEntity CreateAppCanvasView(string asset, bool isPooled = false) =>
            game.CreateCanvasView(new(asset, CanvasType.App) { IsPooled = isPooled });

        public GameEntity CreateGameCanvasView(string asset, bool isPooled = false) =>
            game.CreateCanvasView(new(asset, CanvasType.Game) { IsPooled = isPooled });

        public GameEntity CreateUnsafeForegroundCanvasView(string asset, bool isPooled = false) =>
            game.CreateCanvasView(new(asset, CanvasType.AppUnsafe) { IsPooled = isPooled });

        public GameEntity CreateAppScreen(
            string asset,
            bool isPooled = false,
            TaskCompletionSource<bool>? tcs = null
        ) => game.CreateModal(asset, CanvasType.App, ModalCategory.Screen, isPooled, tcs);

        public GameEntity CreateAppPopup(
            string asset,
            bool isPooled = false,
            TaskCompletionSource<bool>? tcs = null
        ) => game.CreateModal(asset, CanvasType.App, ModalCategory.Popup, isPooled, tcs);

        public GameEntity CreateGameScreen(
            string asset,
            bool isPooled = false,
            TaskCompletionSource<bool>? tcs = null
        ) => game.CreateModal(asset, CanvasType.Game, ModalCategory.Screen, isPooled, tcs);

        public GameEntity CreateGamePopup(
            string asset,
            bool isPooled = false,
            TaskCompletionSource<bool>? tcs = null
        ) => game.CreateModal(asset, CanvasType.Game, ModalCategory.Popup, isPooled, tcs);

        /// <summary>A popup over all popups.</summary>
        public GameEntity CreateModalPopup(
            string asset,
            bool isPooled = false,
            TaskCompletionSource<bool>? tcs = null
        ) => game.CreateModal(asset, CanvasType.App, ModalCategory.ModalPopup, isPooled, tcs);

        public GameEntity CreateCanvasView(CanvasViewArgs args)
        {
            var canvas = args.CanvasType switch
            {
                CanvasType.App => game.appCanvasEntity,
                CanvasType.Game => game.gameCanvasEntity,
                CanvasType.AppUnsafe => game.appUnsafeForegroundCanvasEntity,
                _ => throw new ArgumentOutOfRangeException(nameof(args), args.CanvasType, null),
            };
            var entity = game.CreateEntity();
            entity.AddAsset(args.Asset);
            entity.AddParent(canvas!.view.Value);
            entity.isPooled = args.IsPooled;
            if (args.Tcs != null)
                entity.AddAsyncCanvasView(args.Tcs);
            if (args.ModalCategory is { } category)
            {
                entity.isModal = true;
                entity.AddModalCategory(category);
            }
            return entity;
        }

        GameEntity CreateModal(
            string asset,
            CanvasType canvas,
            ModalCategory category,
            bool isPooled,
            TaskCompletionSource<bool>? tcs
        ) =>
            game.CreateCanvasView(
                new(asset, canvas)
                {
                    IsPooled = isPooled,
                    ModalCategory = category,
                    Tcs = tcs,
                }
            );
    }
}
