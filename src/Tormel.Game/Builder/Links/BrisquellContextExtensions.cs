namespace Tormel.Game.Builder.Links;

/// <summary>
/// Opens the builder's screens and popups. Each call answers with an entity of the builder, which carries what the view
/// should know; marking it as destroyed closes the view, and closing the view ends it.
/// </summary>
public static class BrisquellContextExtensions
{
    static GameContext Game => Contexts.sharedInstance.game;

    extension(BrisquellContext builder)
    {
        /// <summary>The builder is open, and the player isn't on the way out: whatever they get now is saved.</summary>
        public bool IsPlayed =>
            builder is { isBrisquellGameActive: true, isBrisquellQuitting: false };

        public BrisquellEntity Open<T>(ModalCategory? category = null)
            where T : ModalStageView, new() => builder.CreateLinkEntity(Game.Open<T>(category));

        /// <summary>Something that lies over the board and is neither a screen nor a popup.</summary>
        public BrisquellEntity Show<T>()
            where T : UiView, new() => builder.CreateLinkEntity(Game.Show<T>());

        public BrisquellEntity CreateGamePopup(string asset) =>
            builder.CreateLinkEntity(Game.CreateGamePopup(asset));

        public BrisquellEntity CreateGameScreen(string asset) =>
            builder.CreateLinkEntity(Game.CreateGameScreen(asset));

        public BrisquellEntity CreateModalPopup(string asset) =>
            builder.CreateLinkEntity(Game.CreateModalPopup(asset));

        public BrisquellEntity CreateGameCanvasView(string asset) =>
            builder.CreateLinkEntity(Game.CreateGameCanvasView(asset));

        public BrisquellEntity CreateLinkEntity(GameEntity gameEntity)
        {
            var entity = builder.CreateEntity();
            gameEntity.AddLinkedBrisquellEntity(entity);
            entity.AddLinkedGameEntity(gameEntity);
            return entity;
        }
    }

    /// <summary>The builder's entity that a view was opened with.</summary>
    public static BrisquellEntity BuilderEntity(this StageView view) =>
        view.LinkedEntity.linkedBrisquellEntity.Value;
}
