namespace Pallmere.Game.Shop;

/// <summary>What the shop needs of the network service, until that has it.</summary>
internal static class UnbuiltEndpoints
{
    public static void GetOffers<T>(this INetworkService network, Action<List<T>> onComplete, Action onFailure) => onFailure();

    public static ICoreNetworkHttp CreateNetworkHttp(this INetworkService network) => Unbuilt.Get<ICoreNetworkHttp>();
}
