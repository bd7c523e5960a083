using Tormel.Game.Features.SpecialBlocks.PowerUps.Blasts;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Missiles;

/// <summary>A missile climbs out of the pile and falls on its block, with its nose ahead all the time.</summary>
static class MissileView
{
    const float BlastRadius = 0.75f;

    public static void Launch(Vector3[] way, Vector3 up, float seconds)
    {
        var missile = Host.Current.Scene.Create("missile");
        missile.Position = way[0];
        missile.Rotation = Rotations.Look(up);
        missile.Add(new ModelRenderer { Model = "missile", IsInPile = false });
        missile.Add(new NoseAhead());
        // A curve with one control point goes through the top half-way.
        var control = way[1] * 2 - (way[0] + way[2]) / 2;
        Timeline
            .In(LevelService.Scope)
            .Then(Tweens.BezierMove(missile, way[0], control, way[2], seconds).By(Ease.InSine));
        LevelService.Scope.Own(new End(missile));
        LevelService.Scope.After(seconds, missile.Destroy);
    }

    public static void Explode(Vector3 place)
    {
        BlastView.Play(place, BlastRadius);
        Sounds.Play(Sound.Explosion, 0.5f);
    }

    sealed class NoseAhead : Behaviour
    {
        Vector3 last;

        protected override void OnUpdate()
        {
            var way = Node.Position - last;
            if (last != Vector3.Zero && way.Length() > 1e-3f)
                Node.Rotation = Rotations.Look(way);
            last = Node.Position;
        }
    }

    /// <summary>None flies on into the next level.</summary>
    sealed class End(Node missile) : IDisposable
    {
        public void Dispose()
        {
            if (missile.IsAlive)
                missile.Destroy();
        }
    }
}
