/*
 * Shows one word as a row of tiles and moves it through the queue. Show sets each tile from the
 * number of letters done; Shake marks a mistake and schedules the return to a fresh word. Place 0
 * is the front, and Move turns a place, also a fraction of one, into position, size and opacity.
 */
namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>One of the words that a level asks for. The first in the queue is large, the next ones wait below.</summary>
sealed class LetterWord : Row
{
    public const float QueueHeight = 260;

    const float Top = 62;
    const float MoveSeconds = 0.5f;

    /// <summary>Where the words of the queue stand, and how large.</summary>
    static readonly (float Y, float Size)[] places = [(0, 1), (112, 0.46f), (178, 0.4f)];

    readonly LetterTile[] tiles;
    ScheduledCall? beginningAnew;
    float place;

    public LetterWord(string word, int place)
    {
        Spacing = 14;
        tiles = [.. word.Select(static letter => new LetterTile(letter))];
        this.Put([.. tiles]);
        this.At(new(0.5f, 1));
        Move(place);
    }

    /// <param name="progress">Letters that are done.</param>
    public void Show(int progress)
    {
        // Drops the reset that Shake has pending; otherwise it would wipe out a right letter
        // tapped within those 0.4 seconds.
        beginningAnew?.Cancel();
        for (var i = 0; i < tiles.Length; i++)
            tiles[i].State =
                i < progress ? LetterTileState.Done
                : i == progress ? LetterTileState.Next
                : LetterTileState.Waiting;
    }

    public void Jump(Scope scope, int letter) =>
        Timeline.In(scope).Then(Tweens.PunchScale(tiles[letter], new(0.3f, 0.3f, 0), 0.3f, 4));

    /// <summary>It begins anew after a moment, or with the next right letter.</summary>
    public void Shake(Scope scope, int upTo)
    {
        // One more than the letters done, to include the place where the wrong letter was tapped.
        foreach (var tile in tiles.Take(upTo + 1))
        {
            tile.State = LetterTileState.Wrong;
            Timeline.In(scope).Then(Tweens.ShakeRotation(tile, 0.3f, new(0, 0, 30), 50));
        }
        beginningAnew?.Cancel();
        beginningAnew = scope.After(0.4, () => Show(0), unscaled: true);
    }

    public void Finish(Scope scope)
    {
        Show(tiles.Length);
        Timeline
            .In(scope)
            .Wait(0.15f)
            .Then(Tweens.Scale(this, 0, 0.3f).By(Ease.InBack))
            .OnComplete(() => Active = false);
    }

    public void GoUp(Scope scope)
    {
        // From place 2 the word goes to 1. The start at 0.4 comes just before Finish has shrunk
        // the word in front, at 0.15 + 0.3 seconds.
        var (from, to) = (place, MathF.Ceiling(place) - 1);
        Timeline.In(scope).At(0.4f, Tweens.Float(from, to, MoveSeconds, Move).By(Ease.OutQuad));
    }

    void Move(float to)
    {
        place = to;
        var last = places.Length - 1;
        // Place 1.5 lies halfway between the entries 1 and 2: offset 145, size 0.43. Beyond the
        // last entry both indices stay at 2, and only the opacity changes: 1 at place 2, 0.5 at
        // 2.5 and 0 from 3 on, so a fourth word is hidden until it moves up.
        var (near, far) = (places[Math.Min((int)to, last)], places[Math.Min((int)to + 1, last)]);
        var share = to - (int)to;
        AnchoredPosition = new(0, -Top - float.Lerp(near.Y, far.Y, share));
        var size = float.Lerp(near.Size, far.Size, share);
        LocalScale = new(size, size, 1);
        Alpha = Math.Clamp(last + 1 - to, 0, 1);
    }
}
