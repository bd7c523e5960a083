namespace Tormel.Game.Base.Saves;

/// <summary>All components that are marked as <see cref="SavedAttribute">saved</see>.</summary>
sealed partial class SavedComponents(Contexts contexts)
{
    readonly SavedComponent[] all = Create(contexts);

    /// <summary>Stands before all features, so that each finds its values.</summary>
    public ISystem Load => new Loading(all);

    /// <summary>Stands behind all features, so that what changes together is saved together.</summary>
    public Feature Write
    {
        get
        {
            var feature = new Feature();
            foreach (var component in all)
                feature.Add(component.Writer);
            return feature;
        }
    }

    /// <summary>Generated from the attributes.</summary>
    private static partial SavedComponent[] Create(Contexts contexts);

    static SavedComponent Of<TEntity, T>(
        Context<TEntity> context,
        Matcher<TEntity> component,
        Saved<T> saved,
        bool isOptional,
        Func<bool> has,
        Func<T> get,
        Action<T> set
    )
        where TEntity : Entity =>
        new(
            () =>
            {
                if (!isOptional || saved.Exists)
                    set(saved.Value);
            },
            new Writer<TEntity>(context, component, () =>
            {
                if (has())
                    saved.Value = get();
                else
                    saved.Delete();
            })
        );

    sealed record SavedComponent(Action Load, ISystem Writer);

    sealed class Loading(SavedComponent[] all) : IInitializeSystem
    {
        public void Initialize()
        {
            foreach (var component in all)
                component.Load();
        }
    }

    sealed class Writer<TEntity>(Context<TEntity> context, Matcher<TEntity> component, Action write)
        : ReactiveSystem<TEntity>(context, component.AddedOrRemoved()),
            ITearDownSystem
        where TEntity : Entity
    {
        protected override void Execute(List<TEntity> entities) => write();

        /// <summary>Afterwards everything is taken apart, which is no change of the player's.</summary>
        public void TearDown()
        {
            Execute();
            Deactivate();
        }

        public override string ToString() => $"Save {component}";
    }
}
