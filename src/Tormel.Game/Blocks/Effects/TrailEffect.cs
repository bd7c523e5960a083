namespace Tormel.Game.Blocks.Effects;

/// <summary>Draws a trail behind a node: ribbons as long as the way so far, and bits that stay behind.</summary>
sealed class TrailEffect : Behaviour
{
    readonly TrailLook look;
    readonly Color color;
    readonly TrailRenderer ribbons;
    Vector3 last;
    float way;
    float toNextBit;

    public TrailEffect(TrailLook look, Node block, Vector3 place, Color color)
    {
        this.look = look;
        this.color = color;
        ribbons = new TrailRenderer
        {
            Ribbons = look.Ribbons,
            Width = look.Width,
            Color = look.Color ?? color,
            Colors = look.Colors,
            Enabled = false,
        };
        var node = new Node("Trail", block) { LocalPosition = place, Active = false };
        node.Add(this);
        node.Add(ribbons);
    }

    public bool IsActive
    {
        set => Node.Active = value;
    }

    public float Alpha
    {
        set => ribbons.Alpha = value;
    }

    protected override void OnEnable()
    {
        last = Node.Position;
        way = toNextBit = 0;
        ribbons.Alpha = 1;
        ribbons.Enabled = look.Ribbons > 0;
        ribbons.Length = 0;
    }

    protected override void OnLateUpdate()
    {
        var now = Node.Position;
        var step = now - last;
        way += step.Length();
        ribbons.Length = Math.Min(way, look.Length);
        if (look.Bits is { } bits)
            Drop(bits, step);
        last = now;
    }

    void Drop(BitsLook bits, Vector3 step)
    {
        toNextBit += step.Length() * bits.Count;
        for (; toNextBit >= 1; toNextBit--)
            Bits.Throw(bits, last + step * RandomService.View.Float(), color);
    }
}
