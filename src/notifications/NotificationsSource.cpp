#include "notifications/NotificationsSource.h"

namespace notifications {

FIELDS(NotificationsSource, titleColorKey, bodyColorKey, smallIcon, largeIcon, background,
       channelId, channelName, useCustomLayout, ticker, defaults, autoCancel, sound, vibratePattern,
       when, isRepeating, interval, number, alertOnce, group, sortKey, additionalData)

}  // namespace notifications
