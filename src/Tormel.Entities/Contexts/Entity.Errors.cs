namespace Tormel.Entities;

public abstract partial class Entity
{
    EntityException DestroyedTwice() =>
        new($"Cannot destroy {this}!", "It was destroyed already: ask isEnabled first.");

    EntityException AddedTwice(int index) =>
        new(
            $"Cannot add component '{context.ComponentNames[index]}' to {this}!",
            "It carries one already: ask for it first, or replace it."
        );

    EntityException Missing(int index, string verb) =>
        new(
            $"Cannot {verb} component '{context.ComponentNames[index]}' of {this}!",
            "It carries none: ask for it first."
        );

    EntityException Destroyed(int index, string verb) =>
        new(
            $"Cannot {verb} component '{context.ComponentNames[index]}': {this} was destroyed!",
            "Whoever keeps an entity asks isEnabled before changing it."
        );
}
