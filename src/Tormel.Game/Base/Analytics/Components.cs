/// <summary>
/// Carries no data, so only its presence can tell anything.
/// </summary>
[App, Unique, Saved("Corvane.Ads.TopUserLtvSent")]
public sealed class TopUserLtvSentComponent : IComponent;
