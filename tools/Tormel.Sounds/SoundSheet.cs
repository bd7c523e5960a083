/*
 * Collects sounds with Add and draws them all when Write is called, in a grid of equal tiles. Each
 * tile has a title, a picture of the tones over time and a strip of bars for the loudness. Each
 * pixel column stands for one stretch of the sound, so short and long sounds are equally wide.
 * Share puts tones and bars on the same decibel scale.
 */
using SkiaSharp;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Sound;

namespace Tormel.Sounds;

/// <summary>
/// Pictures of sounds on one page: what is in them from 60 hertz to 16 kilohertz, and below how loud they are, down to
/// -60 decibels.
/// </summary>
sealed class SoundSheet
{
    const int Columns = 6;
    const int Width = 380;
    const int Caption = 24;
    const int Tones = 150;
    const int Level = 60;
    const int Gap = 16;
    const float Lowest = 60;
    const float Highest = 16_000;
    const float Silence = -60;

    readonly List<(string Name, float[] Samples)> sounds = [];

    public void Add(string name, float[] samples) => sounds.Add((name, samples));

    public void Write(string file)
    {
        // Rounds up, so 7 sounds take 2 rows.
        var rows = (sounds.Count + Columns - 1) / Columns;
        const int Height = Caption + Tones + Level + Gap;
        using var page = SKSurface.Create(new SKImageInfo(Columns * (Width + Gap), rows * Height));
        page.Canvas.Clear(SKColors.White);
        for (var i = 0; i < sounds.Count; i++)
        {
            page.Canvas.Save();
            page.Canvas.Translate(i % Columns * (Width + Gap), i / Columns * Height);
            Draw(page.Canvas, sounds[i].Name, sounds[i].Samples);
            page.Canvas.Restore();
        }
        using var picture = page.Snapshot();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var target = File.Create(file);
        data.SaveTo(target);
    }

    static void Draw(SKCanvas canvas, string name, float[] samples)
    {
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        var title = $"{name}, {samples.Length / (float)AudioClip.SampleRate:0.00} s";
        canvas.DrawText(title, 0, 18, SKTextAlign.Left, Fonts.Get(FontWeight.Medium, 16), ink);
        using var tones = new SKBitmap(Width, Tones);
        var spectrum = new Spectrum();
        for (var x = 0; x < Width; x++)
        {
            // The spectrum is taken around the middle of the column's stretch, and its own length
            // is fixed, so in long sounds it covers only some of the samples.
            var (from, to) = (SampleAt(x), SampleAt(x + 1));
            spectrum.Look(samples, (from + to) / 2);
            for (var y = 0; y < Tones; y++)
            {
                // Equal steps upwards multiply the frequency by the same factor: y = 0 is 16,000
                // hertz, and y = 75, halfway down, about 980.
                var hertz = Lowest * MathF.Pow(Highest / Lowest, 1 - y / (float)Tones);
                tones.SetPixel(x, y, Glow(Share(spectrum.Loudness(hertz))));
            }
            // In a sound with fewer samples than columns, from and to can be equal; at least one
            // sample is taken, as Max throws on an empty array.
            var loudest = samples.AsSpan(from, Math.Max(1, to - from)).ToArray().Max(Math.Abs);
            const int Floor = Caption + Tones + Level;
            // The negative height makes the bar grow up from the floor. A peak of 0.1 is -20
            // decibels, a share of two thirds, so 40 pixels.
            canvas.DrawRect(x, Floor, 1, -Level * Share(loudest), ink);
        }
        canvas.DrawBitmap(tones, 0, Caption, SKSamplingOptions.Default);

        // The long keeps the product from overflowing, which with int would happen from about 5.6
        // million samples on.
        int SampleAt(int x) => (int)((samples.Length - 1L) * x / Width);
    }

    /// <summary>0 = silence, 1 = as loud as can be.</summary>
    static float Share(float loudness) =>
        Math.Clamp(1 - 20 * MathF.Log10(loudness + 1e-6f) / Silence, 0, 1);

    /// <summary>
    /// Runs from a dark blue violet at 0 to a light yellow at 1.
    /// </summary>
    static SKColor Glow(float share) => SKColor.FromHsl(260 - 210 * share, 90, 8 + 70 * share);
}
