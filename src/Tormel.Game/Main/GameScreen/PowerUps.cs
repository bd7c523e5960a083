using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Main.GameScreen;

/// <summary>The buttons of the power-ups, each in the place that it keeps.</summary>
sealed class PowerUps : Element
{
    readonly Dictionary<Func<Element>, Element> buttons = [];

    public PowerUps()
        : base("power-ups")
    {
        this.Fill();
        MainScreen.Changed += Add;
        Add();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        MainScreen.Changed -= Add;
    }

    void Add()
    {
        foreach (var (i, make) in MainScreen.PowerUps.Index())
            if (make != null && !buttons.ContainsKey(make))
                this.Put(buttons[make] = make().On(Spots.PowerUp(i)));
    }
}
