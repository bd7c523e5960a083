namespace Tormel.Game.Base.Ui.Panels;

/// <summary>
/// Something that is made anew whenever what it shows has changed, so that the making only has to know the present:
/// <code>new Live().Show(() => challenge.challengeState.Value, () => new ChallengeCard(challenge))</code>
/// </summary>
public sealed class Live : Column
{
    Watching? watching;

    public Live() => Across = Align.Stretch;

    /// <param name="state">What counts as a change: a value, or several in brackets. Asked for in each step.</param>
    public Live Show<T>(Func<T> state, Func<Element> make)
    {
        watching?.Stop();
        watching = Add(new Watching<T>(state, () => Remake(make)));
        return this;
    }

    void Remake(Func<Element> make)
    {
        foreach (var old in Children.ToArray())
            old.Destroy();
        this.Put(make());
    }

    abstract class Watching : Behaviour
    {
        public void Stop() => Node.Remove(this);
    }

    sealed class Watching<T> : Watching
    {
        readonly Func<T> state;
        readonly Action remake;
        T shown;

        public Watching(Func<T> state, Action remake)
        {
            (this.state, this.remake) = (state, remake);
            shown = state();
            remake();
        }

        protected override void OnUpdate()
        {
            var now = state();
            if (EqualityComparer<T>.Default.Equals(now, shown))
                return;
            shown = now;
            remake();
        }
    }
}
