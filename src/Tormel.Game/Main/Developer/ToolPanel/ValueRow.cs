namespace Tormel.Game.Main.Developer.ToolPanel;

/// <summary>A value with its name: a switch, a slider, a choice or a text, by its kind. It follows the game.</summary>
sealed class ValueRow : Row
{
    const float ControlWidth = 340;
    const double RefreshSeconds = 0.25;

    readonly DebugOption option;
    readonly Action onChanged;
    readonly Scope scope = Host.Current.Scope.Child("value");
    Action refresh = static () => { };

    public ValueRow(DebugOption option, Action onChanged)
    {
        (this.option, this.onChanged, Spacing) = (option, onChanged, 20);
        var name = Kit.Text(option.Name, new(32, FontWeight.Bold, Tones.Ink));
        this.Put(option.CanWrite ? name.Growing() : name, MakeControl());
        Refresh();
    }

    void Refresh()
    {
        refresh();
        scope.After(RefreshSeconds, Refresh, unscaled: true);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }

    Element MakeControl()
    {
        if (!option.CanWrite)
            return Fact();
        if (option.ValueType == typeof(bool))
            return Switch();
        if (option.ValueType.IsEnum)
            return Choice();
        return Field();
    }

    UiLabel Fact()
    {
        var text = Kit.Text("", new(32, FontWeight.Black, Tones.Ink), TextAlign.Right);
        refresh = () => text.Text = option.Text;
        return text.Growing();
    }

    UiSwitch Switch()
    {
        var control = new UiSwitch();
        control.SizeDelta = new(128, 72);
        refresh = () =>
        {
            if (control.IsToggled != (option.Text == "True"))
                control.SetIsToggled(!control.IsToggled, animated: false);
        };
        refresh();
        control.Toggled += _ =>
        {
            if (control.IsToggled != (option.Text == "True"))
                Set(control.IsToggled ? "True" : "False");
        };
        return control;
    }

    /// <summary>Each press goes on to the next one.</summary>
    UiButton Choice()
    {
        var names = Enum.GetNames(option.ValueType);
        var text = Kit.Text(option.Text, new(32, FontWeight.Bold, Tones.Ink));
        refresh = () => text.Text = option.Text;
        return Kit.Button(
                () => Set(names[(Array.IndexOf(names, option.Text) + 1) % names.Length]),
                UiButtonStyle.Light,
                text
            )
            .Sized(ControlWidth, 80);
    }

    InputField Field()
    {
        var field = new InputField { MaxSize = 34, Padding = 24 }.Sized(ControlWidth, 76);
        refresh = () =>
        {
            if (!field.HasFocus && field.Text != option.Text)
                field.Text = option.Text;
        };
        field.Submitted += Set;
        field.Focused += has =>
        {
            if (!has && field.Text != option.Text)
                Set(field.Text);
        };
        return field;
    }

    void Set(string text)
    {
        if (option.Set(text))
            onChanged();
        refresh();
    }
}
