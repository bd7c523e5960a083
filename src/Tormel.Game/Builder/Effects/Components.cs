/*
 * Carries one UiEffectType to any listener until cleanup removes it.
 */
using Tormel.Game.Builder.Effects;

[Brisquell, Event(Any), Cleanup(RemoveComponent, Order = 10)]
public sealed class RequestUiEffectComponent : IComponent
{
    public UiEffectType Value;
}
