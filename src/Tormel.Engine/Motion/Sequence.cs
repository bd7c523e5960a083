namespace Tormel.Engine.Motion;

/// <summary>Tweens and calls in order of time, and how far they have got.</summary>
sealed class Sequence(Action<Exception> onError)
{
    /// <summary>Summed steps end a hair beside the wanted time.</summary>
    public const double Tolerance = 1e-6;

    readonly List<Entry> entries = [];

    // Changes when a call stops or moves the sequence: the pass that made the call is over then.
    int course;

    public double End { get; set; }

    /// <summary>Nothing is left but tweens of nodes that are gone.</summary>
    public bool IsGone
    {
        get
        {
            foreach (var entry in entries)
                if (entry.Tween is not { IsGone: true })
                    return false;
            return entries.Count > 0;
        }
    }

    public void Add(double start, Tween? tween, Action? call = null)
    {
        var entry = new Entry(start, tween, call);
        var place = entries.Count;
        while (place > 0 && entries[place - 1].Start > start)
            place--;
        entries.Insert(place, entry);
        End = Math.Max(End, entry.End);
    }

    /// <summary>Plays up to a time and makes the calls on the way; false if one of them interrupted it.</summary>
    public bool Forward(double to)
    {
        var mine = course;
        for (var i = 0; i < entries.Count && entries[i].Start <= to + Tolerance; i++)
        {
            var entry = entries[i];
            if (entry.IsOver)
                continue;
            entry.IsOver = entry.End <= to + Tolerance;
            entry.Play(to, onError);
            Call(entry.Call, onError);
            if (mine != course)
                return false;
        }
        return true;
    }

    /// <summary>Takes the tweens back to a time, without calls.</summary>
    public void Backward(double to)
    {
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            var entry = entries[i];
            if (entry.End <= to && to > 0)
                continue;
            entry.IsOver = false;
            entry.Play(to, onError);
        }
    }

    /// <summary>Puts everything where it stands at a time, without calls.</summary>
    public void Goto(double time)
    {
        Interrupt();
        Backward(0);
        foreach (var entry in entries)
        {
            entry.IsOver = entry.End < time;
            if (entry.Start <= time)
                entry.Play(time, onError);
        }
    }

    public void Interrupt()
    {
        course++;
        foreach (var entry in entries)
            entry.Tween?.Inner?.Interrupt();
    }

    public static void Call(Action? call, Action<Exception> onError)
    {
        try
        {
            call?.Invoke();
        }
        catch (Exception error)
        {
            onError(error);
        }
    }

    sealed class Entry(double start, Tween? tween, Action? call)
    {
        bool begun;
        bool failed;

        public double Start { get; } = start;
        public double End { get; } = start + (tween?.Duration ?? 0);
        public Tween? Tween { get; } = tween;

        /// <summary>Played to its end in this round.</summary>
        public bool IsOver { get; set; }

        public void Play(double time, Action<Exception> onError)
        {
            if (Tween == null || failed || Tween.IsGone || (!begun && time < Start - Tolerance))
                return;
            try
            {
                if (!begun)
                    Tween.Begin();
                begun = true;
                Tween.Apply(ShareAt(time));
            }
            catch (Exception error)
            {
                // It would fail again in every step.
                failed = true;
                onError(error);
            }
        }

        public Action? Call { get; } = call;

        float ShareAt(double time)
        {
            if (time >= End - Tolerance)
                return 1;
            return time <= Start ? 0 : (float)((time - Start) / (End - Start));
        }
    }
}
