namespace Tormel.Game.Base.Ui.BackKey;

/// <summary>What Escape does while something is open.</summary>
static class BackKey
{
    /// <summary>Until the scope ends Escape does this, unless something asks for it later.</summary>
    public static void OnBackKey(this Scope scope, Action act)
    {
        var app = Contexts.sharedInstance.app;
        if (!app.hasGoBackActions)
            return;
        var actions = app.goBackActions.Value;
        actions.Add(act);
        scope.OnEnd(() => actions.Remove(act));
    }
}
