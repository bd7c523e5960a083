namespace Tormel.Game.Ui.Views;

/// <summary>Views that wait for their next entity, by the name of their asset.</summary>
static class ViewPools
{
    public static IView? Take(Contexts contexts, string asset, Node? parent)
    {
        var pool = contexts.game.GetEntityWithObjectPool(asset)?.objectPool.Value;
        // Whoever destroyed a parent took the idle views below it along.
        while (pool is { Count: > 0 })
            if (pool.Get() is { Node.IsAlive: true } idle)
            {
                idle.Node.SetParent(parent, keepWorld: false);
                idle.Node.SetAsLastSibling();
                return idle;
            }
        return Create(asset, parent);
    }

    public static void Return(Contexts contexts, IView view)
    {
        var holder = contexts.game.GetEntityWithObjectPool(view.Name);
        if (holder == null)
        {
            holder = contexts.game.CreateEntity();
            holder.AddObjectPool(view.Name, new ObjectPool<IView>(() => Create(view.Name, null)!));
        }
        holder.objectPool.Value.Push(view);
    }

    public static IView? Create(string asset, Node? parent) =>
        Assets.Has(asset) ? Assets.Instantiate(asset, parent).Get<IView>() : null;
}
