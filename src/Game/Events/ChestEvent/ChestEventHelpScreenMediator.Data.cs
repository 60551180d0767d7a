namespace Pallmere.Game.Events;

public sealed partial class ChestEventHelpScreenMediator
{
    /// <param name="OpenInfoTab">False begins with the rewards.</param>
    public readonly record struct UiConfig(bool OpenInfoTab) : IUiData;
}
