namespace Tormel.Social;

/// <summary>What the server says instead of a record when it refuses a request.</summary>
public sealed record ServerError(long ErrorCode, string Msg = "")
{
    public override string ToString() => $"Error {ErrorCode}: {Msg}";
}

/// <summary>Asked for where only the agreement of the server counts, whatever it writes with it.</summary>
public sealed class NoRecord;

/// <summary>How a request ended: with an answer, with a refusal, or with neither.</summary>
/// <param name="ResponseCode">Such as 200 or 404; 0 without an answer.</param>
/// <param name="Data">The record in the answer; nothing when it was empty.</param>
/// <param name="ErrorMessage">Why there is no usable answer.</param>
public sealed record GenericResponse<T>(int ResponseCode, T? Data, string ErrorMessage = "")
{
    /// <summary>Set when the server refused the request.</summary>
    public ServerError? Refusal { get; init; }

    /// <summary>There was no connection, so the server knows nothing of the request.</summary>
    public bool NeverLeft { get; init; }

    /// <summary>The server took the request and its answer could be read.</summary>
    public bool IsSuccess => ResponseCode is >= 200 and < 300 && ErrorMessage.Length == 0;

    /// <summary>Why a caller gets no record; nothing when all went well.</summary>
    public string? Error =>
        Refusal != null ? $"{Refusal}"
        : IsSuccess && ResponseCode is 200 or 201 ? null
        : ErrorMessage;

    /// <summary>Calls one of the three. "Created" counts as done without a record, whatever came with it.</summary>
    public void Tell(Action<T?>? done, Action<string>? refused, Action<string>? failed)
    {
        if (Refusal != null)
            refused?.Invoke(Refusal.Msg);
        else if (Error is { } error)
            failed?.Invoke(error);
        else
            done?.Invoke(ResponseCode == 201 ? default : Data);
    }
}
