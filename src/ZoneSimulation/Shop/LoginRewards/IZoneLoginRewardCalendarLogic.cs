/*
 * Offers the login calendar's state at a given time, and the calls that open it and claim its
 * reward.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneLoginRewardCalendarInfo
{
    ILoginRewardInfo GetInfo(DateTime now);
}

public interface IZoneLoginRewardCalendarLogic : IZoneLoginRewardCalendarInfo
{
    void ClaimCurrentReward();
    void OpenLoginReward();
}
