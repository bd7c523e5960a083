/*
 * Builds the exceptions for wrong use of an entity and returns them, so that the caller writes the
 * throw, as Destroy does. Each text shows the entity through ToString, whose creationIndex stays
 * the same after destruction because it undoes the complement in life.
 */
using System.Runtime.CompilerServices;

namespace Tormel.Entities;

// Written out at every use, they would leave the compiler no room for what is used all the time.
public abstract partial class Entity
{
    [MethodImpl(MethodImplOptions.NoInlining)]
    EntityException DestroyedTwice() =>
        new($"Cannot destroy {this}!", "It was destroyed already: ask isEnabled first.");

    [MethodImpl(MethodImplOptions.NoInlining)]
    EntityException AddedTwice(int index) =>
        new(
            $"Cannot add component '{context.ComponentNames[index]}' to {this}!",
            "It carries one already: ask for it first, or replace it."
        );

    /// <summary>
    /// The verb goes into the text as it stands, so it must fit after "Cannot", as "remove" does.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    EntityException Missing(int index, string verb) =>
        new(
            $"Cannot {verb} component '{context.ComponentNames[index]}' of {this}!",
            "It carries none: ask for it first."
        );

    [MethodImpl(MethodImplOptions.NoInlining)]
    EntityException Destroyed(int index, string verb) =>
        new(
            $"Cannot {verb} component '{context.ComponentNames[index]}': {this} was destroyed!",
            "Whoever keeps an entity asks isEnabled before changing it."
        );
}
