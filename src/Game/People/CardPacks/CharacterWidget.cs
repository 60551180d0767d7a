namespace Pallmere.Game.People;

/// <summary>The base class of elements that show the player's characters.</summary>
public abstract class CharacterWidget : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    protected IZonePlayerInfo Player => InfoService.Player;
    protected IIZoneBoostInfo BoostInfo => InfoService.Stage.Boost;
    protected DateTime Now => TimeService.GetDateTimeNow();
}
