namespace Pallmere.Game.Diagnostics;

public static class ConsentManagementMessages
{
    public readonly record struct OpenLayer : IMessage;

    /// <summary>Published when the question was closed without an answer.</summary>
    public readonly record struct LayerDismissed : IMessage;

    public readonly record struct ConsentFinished(string CmpString) : IMessage;
}
