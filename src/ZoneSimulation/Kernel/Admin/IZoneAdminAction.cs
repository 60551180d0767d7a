/*
 * Marks admin actions as single-player actions without adding members.
 */
namespace Modules.ZoneSimulation.Actions.Admin;

public interface IZoneAdminAction : ISinglePlayerAction;
