using Tormel.Game.App.Saves;

[App, Unique, Saved("Corvane.Ads.TopUserLtvSent")]
public sealed class TopUserLtvSentComponent : IComponent;
