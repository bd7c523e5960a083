using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Texts;

/// <summary>A stretch of text that looks the same all through.</summary>
/// <param name="Color">Null = the label's own colour.</param>
/// <param name="Scale">Size as a share of the label's.</param>
/// <param name="Rise">How much higher it stands, as a share of its size.</param>
readonly record struct TextRun(string Text, Color? Color = null, float Scale = 1, float Rise = 0);
