/*
 * Adds no members; it only gives IUpdateTasks a second, separate type.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneUpdateTaskLogic : IUpdateTasks;
