/*
 * Asks the guidance service, in a single action, to guide the player to GuidanceTarget.
 */
namespace Pallmere.Game.World;

[Spare]
public sealed class TriggerGuidanceStateChart() : BaseActionStateChart("TriggerGuidance")
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    public required Key GuidanceTarget { get; init; }

    protected override void Act() => DeepLinkGuidanceService.GuideMeTo(GuidanceTarget, null);
}
