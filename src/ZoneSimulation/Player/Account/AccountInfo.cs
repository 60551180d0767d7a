/*
 * Pairs the name of a test with the name of a group.
 */
namespace Modules.ZoneSimulation;

[JsonRecord]
public struct ABTestAssignmentInfo
{
    public string TestName;
    public string TestGroupName;
}
