/// <summary>A screen or popup that stands on a stack.</summary>
public sealed class ModalComponent : IComponent;

/// <summary>The stack on which a screen or popup stands.</summary>
public sealed class ModalCategoryComponent : IComponent
{
    public ModalCategory Value;
}

/// <summary>Every stack that there is.</summary>
[Unique]
public sealed class ModalCategoriesComponent : IComponent
{
    public ModalCategory[] Value;
}

/// <summary>What its stack last told the screen or popup.</summary>
public sealed class ModalStateComponent : IComponent
{
    public ModalState Value;
}

/// <summary>Screens or popups of one category, the topmost last.</summary>
[App, Event(Any)]
public sealed class ModalStackComponent : IComponent
{
    [PrimaryEntityIndex]
    public ModalCategory Category;
    public List<GameEntity> Value;
}

/// <summary>Screens and popups in the order in which they came to the top.</summary>
[Unique]
public sealed class ModalHistoryComponent : IComponent
{
    public List<GameEntity> Value;
}

[Event(Any), Cleanup(DestroyEntity, Order = 2)]
public sealed class ModalClosedComponent : IComponent;

/// <summary>Nothing of its category stands above it.</summary>
[Event(Self), Event(Self, Removed)]
public sealed class TopModalComponent : IComponent;

[Unique]
public sealed class OverlayTutorialActiveComponent : IComponent;
