namespace Tormel.Game.Blocks.Interface;

/// <summary>Leads from the game into a menu, and wears a mark while something there is new.</summary>
public abstract class MenuButton : UiButton
{
    readonly Badge badge = new("!", 46);

    protected static GameContext Game => Contexts.sharedInstance.game;

    protected Scope Scope { get; } = Host.Current.Scope.Child("menu button");

    protected bool HasNews
    {
        set => badge.Active = value;
    }

    protected MenuButton(string icon, Action open)
        : base(Kit.Icon(icon, 58))
    {
        SizeDelta = new(96, 104);
        this.Put(badge.At(Vector2.One, -8, -8));
        AddClickListener(_ => open());
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Scope.End();
    }
}
