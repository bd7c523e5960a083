/*
 * Sends each call as one post and lets Tell choose the callback, so a refusal and a missing answer
 * both end in onError.
 */
using Tormel.Engine;

namespace Tormel.Social.Honors;

/// <summary>The honours that players have unlocked.</summary>
public sealed class HonorWall : Singleton<HonorWall>
{
    /// <param name="onSuccess">Gets nothing when the server only agrees.</param>
    public async void GetHonors(Action<List<Honor>?>? onSuccess, Action<string>? onError) =>
        (
            await SocialRequests.Instance.Post<List<Honor>>(
                SocialPaths.HonorWall,
                new HonorWallRequest()
            )
        ).Tell(onSuccess, onError, onError);

    /// <summary>
    /// The record is dropped: onSuccess learns only that the server agreed, with 200 or 201.
    /// </summary>
    public async void GrantHonor(int honorId, Action? onSuccess, Action<string>? onError) =>
        (
            await SocialRequests.Instance.Post<NoRecord>(
                SocialPaths.HonorWallGrant,
                new HonorWallGrantRequest(honorId)
            )
        ).Tell(_ => onSuccess?.Invoke(), onError, onError);
}
