/*
 * Holds one string on a scene object, empty until it is set.
 */
namespace Pallmere.Backend.Campaigns;

public sealed class CRMScreenEnum : Component
{
    public string Value = "";
}
