/*
 * Lets code read and replace an owner's assets without knowing its class.
 */
namespace Pallmere.Pipeline;

public interface IIdAssets
{
    string Name { get; }

    List<IdAsset> Assets { get; set; }
}
